using VantoPlayset.Core;
using VantoPlayset.Effects.Bendy;

namespace VantoPlayset.Rigs;

/// <summary>Runs a part that bends instead of turning: steps its springs, shows their angle as a bend, and lets anchors follow.</summary>
public sealed class BendyPartDriver : RigPart
{
    [Authored] internal BendyDock? m_BendyDock;
    [Authored] internal BendyMesh? m_BendyMesh;
    [Authored] internal RotationSpring? m_RotationSpring;
    [Authored] internal StretchSpring? m_StretchSpring;
    [Authored] internal bool m_IsSpringUpdateDisabled;

    private bool m_DidSearchRotationSpring, m_DidSearchStretchSpring;

    /// <summary>The dock that other parts ride on.</summary>
    public BendyDock? BendyDock => m_BendyDock.OrNull();

    /// <summary>The mesh that is bent.</summary>
    public BendyMesh? BendyMesh => m_BendyMesh.OrNull();

    /// <summary>The spring whose angle the tip takes; unless set, the one that the object had when first asked.</summary>
    public RotationSpring? RotationSpring => FindOnce(ref m_RotationSpring, ref m_DidSearchRotationSpring);

    /// <summary>The spring that stretches the mesh, found likewise.</summary>
    public StretchSpring? StretchSpring => FindOnce(ref m_StretchSpring, ref m_DidSearchStretchSpring);

    /// <summary>Whether somebody else steps the springs.</summary>
    public bool IsSpringUpdateDisabled { get => m_IsSpringUpdateDisabled; set => m_IsSpringUpdateDisabled = value; }

    public override void UpdateDriver()
    {
        if (!m_IsSpringUpdateDisabled)
        {
            RotationSpring?.ApplySpring();
            StretchSpring?.ApplySpring();
        }

        if (BendyMesh is { } mesh)
        {
            if (StretchSpring?.Stretchable is { } stretched) mesh.Transform.LocalScale = stretched.Transform.LocalScale;
            if (RotationSpring?.Rotatable is { Length: > 0f } arm) mesh.BendAmount = arm.Degrees / arm.Length;
        }

        BendyDock?.UpdateDock();
    }
}
