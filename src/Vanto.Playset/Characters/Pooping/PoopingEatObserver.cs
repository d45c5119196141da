using VantoPlayset.Eating;

namespace VantoPlayset.Pooping;

/// <summary>Tells a <see cref="PoopDriver"/> of every meal of the mouths below it.</summary>
public sealed class PoopingEatObserver : Component, IEatObserver
{
    [Authored] internal PoopDriver? m_PoopDriver;

    /// <summary>Who is told; unless authored, the first driver at or below the object.</summary>
    public PoopDriver? PoopDriver => this.CachedInChildren(ref m_PoopDriver);

    public void OnDidEat(IEater eater, IEdible edible) => PoopDriver?.OnDidEat(eater, edible);
}
