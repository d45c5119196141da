using VantoPlayset.Core;
using VantoPlayset.Rigs;

namespace VantoPlayset.Walking;

/// <summary>Fades a walk in over the first stretch that a body is dragged, and out as it slides to rest.</summary>
public sealed class MotionBasedBlendDriver : RigPart
{
    private const float LeastBlend = 1e-4f;

    [Authored] internal Moveable? m_MotionSource;
    [Authored] internal Grabbable? m_Grabbable;
    [Authored] internal Component? m_Target;
    [Authored] internal bool m_IsBlendInForced;
    [Authored] internal float m_Blend;
    [Authored] internal float m_BlendDistance;
    [Authored] internal float m_BlendDecay;
    [Authored] internal float m_MotionSourceFriction;

    /// <summary>The body that walks.</summary>
    public Moveable? MotionSource => m_MotionSource.OrNull();

    /// <summary>What it is dragged by.</summary>
    public Grabbable? Grabbable => m_Grabbable.OrNull();

    /// <summary>What is faded.</summary>
    public IBlend? Target => m_Target.As<IBlend>();

    /// <summary>Whether the body is held.</summary>
    public bool IsGrabbed => Grabbable is { IsGrabbed: true };

    /// <summary>Whether the walk fades in though the body is not held.</summary>
    public bool IsBlendInForced { get => m_IsBlendInForced; set => m_IsBlendInForced = value; }

    /// <summary>The blend before it is eased.</summary>
    public float Blend { get => m_Blend; set => SetBlend(value); }

    /// <summary>Keeps a blend, and hands it on eased.</summary>
    public void SetBlend(float value)
    {
        m_Blend = Maths.Clamp01(value);
        Target?.Blend = (1f - MathF.Cos(MathF.PI * m_Blend)) / 2f;
    }

    /// <summary>Fades in by a distance that was covered.</summary>
    public void BlendIn(float distance) => SetBlend(distance == 0f ? m_Blend : m_Blend + MathF.Abs(distance) / m_BlendDistance);

    /// <summary>Fades out by one frame, if the body has no longer far to slide.</summary>
    public void BlendOut(float stoppingDistance)
    {
        if (MathF.Abs(stoppingDistance) < m_BlendDistance) SetBlend(m_Blend < LeastBlend ? 0f : m_Blend * (1f - m_BlendDecay));
    }

    public override void UpdateDriver()
    {
        if (MotionSource is not { LocalVelocity.X: var speed }) return;

        if (m_IsBlendInForced || IsGrabbed) BlendIn(speed);
        else BlendOut(speed == 0f ? 0f : speed / m_MotionSourceFriction);
    }

    protected override void OnAuthored()
    {
        m_BlendDistance = 0.3f;
        m_BlendDecay = m_MotionSourceFriction = 0.1f;
    }
}
