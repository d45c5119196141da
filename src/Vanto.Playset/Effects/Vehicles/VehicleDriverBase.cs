using VantoPlayset.Sockets;

namespace VantoPlayset.Spots.Vehicles;

/// <summary>Runs a vehicle whose passengers push it as they get in, and weigh its springs down.</summary>
public abstract class VehicleDriverBase : SpotDriver
{
    [Authored] internal VehicleSuspension? m_Suspension;
    [Authored] internal SnappingForce? m_SnappingForce;

    /// <summary>The springs; unless authored, the first at or below the object.</summary>
    public VehicleSuspension? Suspension => this.CachedInChildren(ref m_Suspension);

    /// <summary>What holds the seats; unless authored, the first at or below the object.</summary>
    public SnappingForce? SnappingForce => this.CachedInChildren(ref m_SnappingForce);

    /// <summary>Steps the springs under the weight of all passengers.</summary>
    public void UpdateSuspension()
    {
        if (Suspension is not { } suspension) return;

        var seats = SnappingForce?.Sockets ?? [];
        for (var i = 0; i < seats.Count; i++) suspension.ApplyForce(suspension.Gravity * seats[i].NestedChildMass);
        suspension.UpdateSuspension();
    }

    private protected abstract void Push(Vector2 force);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        SnappingForce?.OnForceAt += OnForceAt;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        m_SnappingForce?.OnForceAt -= OnForceAt;
    }

    private void OnForceAt(Vector2 force, Vector2 point)
    {
        Push(force);
        Suspension?.ApplyForce(force);
    }
}
