namespace VantoPlayset.Spots.Vehicles;

/// <summary>Runs a vehicle that stands on a path with two wheels: the move, the wheels, the springs.</summary>
public sealed class PathVehicleDriver : VehicleDriverBase
{
    [Authored] internal List<Component?> m_Wheels = [];
    [Authored] internal PathVehicleMover? m_Mover;

    /// <summary>What moves it; unless authored, the first at or below the object.</summary>
    public PathVehicleMover? Mover => this.CachedInChildren(ref m_Mover);

    private List<Component?> Wheels => m_Wheels.Count > 0 || this.GetInChildren<IPathVehicleWheel>() is null
        ? m_Wheels
        : m_Wheels = [.. Object.GetAllInChildren<IPathVehicleWheel>().Cast<Component>()];

    /// <summary>Has one more wheel turn, besides those that are authored or found at and below the object.</summary>
    public void AddWheel(IPathVehicleWheel wheel)
    {
        if (wheel is Component added && !Wheels.Contains(added)) Wheels.Add(added);
    }

    /// <summary>Has a wheel turn no more.</summary>
    public void RemoveWheel(IPathVehicleWheel wheel) => Wheels.Remove(wheel as Component);

    public override void UpdateDriver()
    {
        Mover?.UpdateMover();
        var distance = Mover?.Frame?.RightBody?.PathVelocity ?? 0f;
        foreach (var wheel in Wheels) wheel.As<IPathVehicleWheel>()?.UpdateWheel(distance);
        UpdateSuspension();
    }

    private protected override void Push(Vector2 force) => Mover?.ApplyForce(force);
}
