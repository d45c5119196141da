using VantoPlayset.Core;

namespace VantoPlayset.Sockets;

/// <summary>Hands the pushes of snapping pieces to anything that can be pushed.</summary>
public sealed class SnappingForceRouter : Component
{
    [Authored] internal SnappingForce? m_SnappingForce;
    [Authored] internal Component? m_Target;

    /// <summary>Where the pushes come from.</summary>
    public SnappingForce? SnappingForce => m_SnappingForce.OrNull();

    /// <summary>Where they go.</summary>
    public IForceable? Target => m_Target.As<IForceable>();

    protected override void OnEnabled() => SnappingForce?.OnForceAt += OnForceAt;

    protected override void OnDisabled() => m_SnappingForce?.OnForceAt -= OnForceAt;

    private void OnForceAt(Vector2 force, Vector2 point) => Target?.ApplyForce(force);
}
