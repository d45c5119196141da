using VantoCore.Depth;
using VantoPlayset.Eating;

namespace VantoPlayset.Spots.Splats;

/// <summary>An eater without a character, which only tells its observers. It is in no map: a fixture has to feed it.</summary>
public sealed class SplatEmitter : Component, IEater
{
    [Authored] internal Layer? m_Layer;

    private List<IEatObserver>? m_Observers;

    public Layer? MouthLayer => this.Cached(ref m_Layer);

    public Layer? SplatLayer => MouthLayer;

    public Vector2 Position => (MouthLayer?.Transform ?? Transform).XY;

    /// <summary>The observers at and above the emitter, the nearest first, as they were when first asked for.</summary>
    public IReadOnlyList<IEatObserver> Observers => m_Observers ??= Object.GetAllInParents<IEatObserver>();

    public void Eat(IEdible edible)
    {
        for (var i = 0; i < Observers.Count; i++) Observers[i].OrNull()?.OnDidEat(this, edible);
    }
}
