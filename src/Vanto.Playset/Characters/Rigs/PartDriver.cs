using VantoPlayset.Core;

namespace VantoPlayset.Rigs;

/// <summary>Steps the springs of one part, then lets what is anchored to it follow. Parts nearer the root take higher priorities.</summary>
public sealed class PartDriver : RigPart
{
    [Authored("m_PartDock")] internal Component? m_Dock;
    [Authored] internal RotationSpring? m_RotationSpring;
    [Authored] internal ScaleSpring? m_ScaleSpring;
    [Authored] internal StretchSpring? m_StretchSpring;

    private bool m_DidSearchRotationSpring, m_DidSearchScaleSpring, m_DidSearchStretchSpring;

    /// <summary>The frame that other parts follow; only a component can be one.</summary>
    public IDock? Dock { get => m_Dock.As<IDock>(); set => m_Dock = value as Component; }

    /// <summary>The dock, if it is of the older kind.</summary>
    [Obsolete("Use MoveableDock instead")]
    public PartDock? PartDock { get => m_Dock.As<PartDock>(); set => m_Dock = value; }

    /// <summary>The spring that turns the part; unless set, the one that the object had when first asked.</summary>
    public RotationSpring? RotationSpring
    {
        get => FindOnce(ref m_RotationSpring, ref m_DidSearchRotationSpring);
        set => m_RotationSpring = value;
    }

    /// <summary>The spring that scales the part, found likewise.</summary>
    public ScaleSpring? ScaleSpring { get => FindOnce(ref m_ScaleSpring, ref m_DidSearchScaleSpring); set => m_ScaleSpring = value; }

    /// <summary>The spring that stretches the part, found likewise.</summary>
    public StretchSpring? StretchSpring
    {
        get => FindOnce(ref m_StretchSpring, ref m_DidSearchStretchSpring);
        set => m_StretchSpring = value;
    }

    public override void UpdateDriver()
    {
        RotationSpring?.ApplySpring();
        ScaleSpring?.ApplySpring();
        StretchSpring?.ApplySpring();
        Dock?.UpdateDock();
    }
}
