using VantoPlayset.Core;

namespace VantoPlayset.Proximity;

/// <summary>A point that follows a body. Disabled, it keeps its last place in the map and is still found; destroyed, it leaves.</summary>
public class MoveableProximityPoint : Component, IProximityPoint
{
    [Authored] internal Moveable? m_Moveable;
    [Authored] internal Component? m_MapProvider;

    public Vector2 Position => Moveable?.Position ?? default;

    /// <summary>The body that is followed.</summary>
    public Moveable? Moveable => m_Moveable.OrNull();

    /// <summary>Who knows the map.</summary>
    public IProximityPointMapProvider? MapProvider => m_MapProvider.As<IProximityPointMapProvider>();

    /// <summary>The map that the point belongs in.</summary>
    public ProximityPointMap<IProximityPoint>? Map => MapProvider?.ProximityPointMap;

    protected override void OnEnabled()
    {
        Map?.AddPoint(this);
        Map?.UpdatePoint(this);
        Moveable?.OnDidMove += OnDidMove;
        MapProvider?.MapDidChange += OnMapDidChange;
    }

    protected override void OnDisabled()
    {
        Moveable?.OnDidMove -= OnDidMove;
        MapProvider?.MapDidChange -= OnMapDidChange;
    }

    protected override void OnDestroyed() => Map?.RemovePoint(this);

    private void OnDidMove(Moveable moveable, Vector2 delta) => Map?.UpdatePoint(this);

    private void OnMapDidChange(ProximityPointMap<IProximityPoint>? previous, ProximityPointMap<IProximityPoint>? current)
    {
        previous?.RemovePoint(this);
        current?.AddPoint(this);
    }
}
