using VantoPlayset.Core;

namespace VantoPlayset.Spots.Vehicles;

/// <summary>Springs the body of a vehicle up and down between two limits, about the origin of its parent.</summary>
[Requires(typeof(Moveable))]
public sealed class VehicleSuspension : Component, IForceable
{
    [Authored] internal float m_UpperLimit, m_LowerLimit;
    [Authored] internal float m_Mass;
    [Authored] internal float m_Stiffness, m_Damping;
    [Authored] internal float m_Gravity;
    [Authored] internal VehiclePipeSocketAnchor? m_PipeAnchor;
    [Authored] internal float m_Recoil;
    private Moveable? m_Body;

    /// <summary>What is sprung.</summary>
    public Moveable? Body => this.Cached(ref m_Body);

    /// <summary>The pipe whose moves kick back.</summary>
    public VehiclePipeSocketAnchor? PipeAnchor => m_PipeAnchor.OrNull();

    /// <summary>The force with which a passenger of mass 1 presses.</summary>
    public Vector2 Gravity => new(0f, -m_Gravity);

    /// <summary>What has pushed since the last step.</summary>
    public Vector2 ExternalForce { get; set; }

    /// <summary>Keeps the upright part of a push for the next step.</summary>
    public void ApplyForce(Vector2 force) => ExternalForce += force with { X = 0f };

    /// <summary>Does one frame.</summary>
    public void UpdateSuspension()
    {
        if (Body is not { LocalPosition: var place } body) return;

        var velocity = (1f - m_Damping) * body.LocalVelocity + (ExternalForce - m_Stiffness * place) * SpringMaths.Response(1f, m_Mass);
        if (velocity.LengthSquared() < 1e-12f) velocity = default;

        var y = MathF.Min(MathF.Max(place.Y + velocity.Y, m_LowerLimit), m_UpperLimit);
        body.LocalVelocity = velocity with { Y = y - place.Y };
        body.ApplyVelocity();
        ExternalForce = default;
    }

    protected override void OnEnabled() => PipeAnchor?.OnDidApplyAnchor += OnAnchor;

    protected override void OnDisabled() => m_PipeAnchor?.OnDidApplyAnchor -= OnAnchor;

    private void OnAnchor(VehiclePipeSocketAnchor anchor) => ApplyForce(-m_Recoil * anchor.Moveable?.Velocity ?? default);
}
