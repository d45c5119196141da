using VantoPaths;

namespace VantoPlayset.Spots.Vehicles;

/// <summary>Puts a vehicle onto its path when it is enabled, as near to a mark as it can.</summary>
public sealed class SnapVehicleToPath : Component
{
    [Authored] internal PathVehicleMover? m_Mover;
    [Authored] internal Path? m_Path;
    [Authored] internal Transform? m_Transform;

    /// <summary>Centres a vehicle's axle on the place nearest to a point of the path's own space, and wholly on the path.</summary>
    public static void InitializePositionOnPath(PathVehicleMover mover, Path path, Vector2 localPoint)
    {
        if (mover.Frame is not { LeftBody: { } left, RightBody: { } right } || path.Data is not { } data) return;

        var wheelbase = (mover.FrontWheel?.LocalXY - mover.BackWheel?.LocalXY)?.Length() ?? 0f;
        var start = data.GetClosestPointOnPath(localPoint).Distance - wheelbase / 2f;
        left.PathPosition = path.GetPointAt(MathF.Min(start, data.Length - wheelbase));
        right.PathPosition = path.GetPointAt(left.PathPosition.Distance + wheelbase);
    }

    protected override void OnEnabled()
    {
        if (m_Mover.IsAlive() && m_Path.IsAlive())
            InitializePositionOnPath(m_Mover, m_Path, m_Path.Transform.PointToLocal((m_Transform.OrNull() ?? Transform).Position).XY());
    }
}
