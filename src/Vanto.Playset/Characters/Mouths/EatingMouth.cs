using VantoCore.Depth;
using VantoPlayset.Eating;
using VantoPlayset.Rigs;
using VantoPlayset.Rigs.Behaviours;

namespace VantoPlayset.Pieces;

/// <summary>The point of a rig that takes food. It is in the scene's map only while it is open.</summary>
public sealed class EatingMouth : Component, IEater
{
    [Authored] internal Component? m_MessageDispatcher;
    [Authored] internal Layer? m_SplatLayer;

    private EaterMap? m_EaterMap;
    private List<IEatObserver>? m_EatObservers;
    private Layer? m_MouthLayer;

    public Layer? MouthLayer => this.Cached(ref m_MouthLayer);

    public Layer? SplatLayer { get => m_SplatLayer.OrNull(); set => m_SplatLayer = value; }

    public Vector2 Position => Transform.XY;

    /// <summary>The observers at and above the mouth, the nearest first, as they were when first asked for.</summary>
    public IReadOnlyList<IEatObserver> EatObservers => m_EatObservers ??= Object.GetAllInParents<IEatObserver>();

    /// <summary>Through whom the rig hears of a meal.</summary>
    public IRigBehaviourMessageDispatcher? MessageDispatcher
    {
        get => m_MessageDispatcher.As<IRigBehaviourMessageDispatcher>();
        set => m_MessageDispatcher = value as Component;
    }

    /// <summary>Opens the mouth.</summary>
    [SceneCallable]
    public void Activate() => this.CachedInParents(ref m_EaterMap)?.AddPoint(this);

    /// <summary>Closes the mouth.</summary>
    public void Deactivate() => m_EaterMap.OrNull()?.RemovePoint(this);

    public void Eat(IEdible edible)
    {
        for (var i = 0; i < EatObservers.Count; i++) EatObservers[i].OrNull()?.OnDidEat(this, edible);
        MessageDispatcher?.DispatchMessage(new TriggerEatReactionMessage(edible));
    }

    /// <summary>The first dispatcher of the rig that the mouth belongs to.</summary>
    public IRigBehaviourMessageDispatcher? FindMessageDispatcher() =>
        this.GetInParents<RigDriver>()?.GetInChildren<IRigBehaviourMessageDispatcher>();

    protected override void OnAuthored() => MessageDispatcher ??= FindMessageDispatcher();

    protected override void OnDisabled() => Deactivate();
}
