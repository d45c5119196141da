using VantoPlayset.Core;
using VantoPlayset.Effects.Bendy;
using VantoPlayset.Sockets;

namespace Nestwick.PendulumSwing;

/// <summary>A post or branch that bows when somebody gets on. The scene has to call <see cref="UpdateBranch"/> each frame.</summary>
public sealed class PendulumSwingPost : Component
{
    [Authored] internal SnappingForce?[] m_SnappingForces = [];
    private RotationSpring? m_Spring;
    private Rotatable? m_Rotatable;
    private BendyMesh? m_BendyMesh;
    private BendyDock? m_BendyDock;

    /// <summary>The places whose new pieces shake it.</summary>
    public IReadOnlyList<SnappingForce?> SnappingForces => m_SnappingForces;

    private RotationSpring? Spring => this.CachedInChildren(ref m_Spring);

    /// <summary>Pushes it.</summary>
    public void ApplyForce(Vector2 force) => Spring?.ApplyForce(force);

    /// <summary>Does one frame of the spring, bends the drawing by it, and has whatever hangs on it follow.</summary>
    [SceneCallable]
    public void UpdateBranch()
    {
        Spring?.ApplySpring();
        if (this.CachedInChildren(ref m_Rotatable) is not { Length: > 0f and var length } post) return;
        this.CachedInChildren(ref m_BendyMesh)?.BendAmount = post.Degrees / length;
        if (this.CachedInChildren(ref m_BendyDock) is not { } dock) return;
        dock.Transform.LocalRotation = post.Rotation;
        dock.UpdateDock();
    }

    protected override void OnEnabled()
    {
        foreach (var force in m_SnappingForces) force?.OnForceAt += OnForceAt;
    }

    protected override void OnDisabled()
    {
        foreach (var force in m_SnappingForces) force?.OnForceAt -= OnForceAt;
    }

    private void OnForceAt(Vector2 force, Vector2 point) => ApplyForce(force);
}
