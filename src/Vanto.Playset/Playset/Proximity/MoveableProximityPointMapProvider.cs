using VantoPlayset.Core;

namespace VantoPlayset.Proximity;

/// <summary>Provides the nearest map of a kind above it, and looks again when a body gets another parent.</summary>
public abstract class MoveableProximityPointMapProvider<T> : Component, IProximityPointMapProvider
    where T : ProximityPointMap<IProximityPoint>
{
    [Authored] internal Moveable? m_Moveable;

    private T? m_ProximityPointMap;

    public event Action<ProximityPointMap<IProximityPoint>?, ProximityPointMap<IProximityPoint>?>? MapDidChange;

    public ProximityPointMap<IProximityPoint>? ProximityPointMap => m_ProximityPointMap.OrNull();

    /// <summary>The body whose changes of parent are watched.</summary>
    public Moveable? Moveable => m_Moveable.OrNull();

    protected override void OnEnabled()
    {
        RefreshMap();
        m_Moveable?.OnDidMoveInHierarchy += OnDidMoveInHierarchy;
    }

    protected override void OnDisabled() => m_Moveable?.OnDidMoveInHierarchy -= OnDidMoveInHierarchy;

    private void OnDidMoveInHierarchy(Moveable moveable, Moveable moveRoot) => RefreshMap();

    private void RefreshMap()
    {
        var previous = m_ProximityPointMap;
        m_ProximityPointMap = this.GetInParents<T>();
        if (m_ProximityPointMap != previous) MapDidChange?.Invoke(previous, m_ProximityPointMap);
    }
}
