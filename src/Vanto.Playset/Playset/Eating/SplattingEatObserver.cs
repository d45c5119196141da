namespace VantoPlayset.Eating;

/// <summary>Lets crumbs fly at every meal below it.</summary>
public sealed class SplattingEatObserver : Component, IEatObserver
{
    [Authored] internal FoodSplatDriver? m_SplatLayer;

    /// <summary>Who throws them; unless authored, the first driver at or below the object.</summary>
    public FoodSplatDriver? SplatLayer => this.CachedInChildren(ref m_SplatLayer);

    public void OnDidEat(IEater eater, IEdible edible) => SplatLayer?.CreateBurst(eater, edible);
}
