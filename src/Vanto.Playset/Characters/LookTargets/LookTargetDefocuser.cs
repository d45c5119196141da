using VantoPlayset.Looking;

namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Tells the rig to stop looking when the target of the look behaviour beside it has been away for too long.</summary>
public sealed class LookTargetDefocuser : AttentionBehaviour
{
    private static readonly LookTargetDefocusMessage s_Defocus = new();

    [Authored] internal float m_AttentionSpan;

    private ILookBehaviour? m_LookBehaviour;

    /// <summary>The seconds that a target may be let go or out of view, kept within 0 to 10.</summary>
    public float AttentionSpan { get => m_AttentionSpan; set => m_AttentionSpan = Maths.Clamp(value, 0f, 10f); }

    /// <summary>The seconds that it has been so, in whole intervals.</summary>
    public float AttentionTime { get; set; }

    /// <summary>The fixed-step time of the last check.</summary>
    public float LastCheckTime { get => LastLookTime; set => LastLookTime = value; }

    /// <summary>The seconds since then.</summary>
    public float TimeSinceCheck => TimeSinceLook;

    /// <summary>The first look behaviour on the object.</summary>
    public ILookBehaviour? LookBehaviour => this.Cached(ref m_LookBehaviour);

    /// <summary>What that looks at.</summary>
    public ILookTarget? LookTarget => LookBehaviour?.Target;

    public override void Activate()
    {
        AttentionTime = 0f;
        base.Activate();
    }

    private protected override void LookAbout()
    {
        if (LookTarget is not { } target || AttentionTime > m_AttentionSpan) RigBehaviourMessage.Dispatch(this, s_Defocus);
        else if (target.IsActive && Face is { } face && MathF.Abs(target.Position.X - face.Position.X) < m_ViewExtent) AttentionTime = 0f;
        else AttentionTime += m_Interval;
    }
}
