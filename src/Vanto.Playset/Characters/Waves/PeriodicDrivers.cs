using VantoPlayset.Core;
using VantoPlayset.Spots.PeriodicMotion.Utils;

namespace VantoPlayset.Spots.PeriodicMotion;

/// <summary>Moves a fixture by a sine of the frames that it has run. A stopped driver leaves it as it is.</summary>
/// <typeparam name="TTarget">The kind of part that is moved.</typeparam>
public abstract class PeriodicDriver<TTarget> : SpotDriver where TTarget : Component
{
    /// <summary>The frames that one cycle takes at a frequency of 1.</summary>
    public const int FRAME_COUNT_PERIOD = 120;

    /// <summary>Whether it starts running when it is enabled.</summary>
    [Authored] public bool StartEnabled = true;

    [Authored] internal TTarget? m_Target;
    [Authored] internal SineWave m_Wave;

    /// <summary>Where in the wave it is.</summary>
    public int FrameCount { get; set; }

    private protected TTarget? Target => this.CachedInParents(ref m_Target);

    private protected bool IsRunning { get; set; }

    private protected bool IsBackwards { get; set; }

    /// <summary>Sets the height of the wave.</summary>
    [SceneCallable]
    public void SetAmplitude(float amplitude) => m_Wave.Amplitude = amplitude;

    /// <summary>Sets the rate of the wave.</summary>
    [SceneCallable]
    public void SetFrequency(float frequency) => m_Wave.Frequency = frequency;

    public sealed override void UpdateDriver()
    {
        if (!IsRunning || Target is not { } target) return;

        Pose(target, m_Wave.Evaluate(FrameCount / (float)FRAME_COUNT_PERIOD));
        FrameCount += IsBackwards ? -1 : 1;
    }

    private protected abstract void Pose(TTarget target, float value);
}

/// <summary>Bobs a body about the height that it had when the driver was enabled.</summary>
public sealed class PeriodicBobDriver : PeriodicDriver<Moveable>
{
    /// <summary>What bobs; unless authored, the nearest body at or above the object.</summary>
    public Moveable? Moveable => Target;

    /// <summary>The wave.</summary>
    public SineWave BobWave => m_Wave;

    /// <summary>The local position about whose height the body bobs.</summary>
    public Vector2 BasePosition { get; set; }

    /// <summary>The local position to which the body was last moved.</summary>
    public Vector2 TargetPosition { get; private set; }

    /// <summary>Whether it is bobbing.</summary>
    public bool IsBobEnabled => IsRunning;

    /// <summary>Whether the wave runs backwards.</summary>
    public bool FlipDirection => IsBackwards;

    /// <summary>Bobs from the start of the wave, forwards or backwards.</summary>
    [SceneCallable]
    public void EnableBob(bool flip)
    {
        FrameCount = 0;
        (IsRunning, IsBackwards) = (true, flip);
    }

    /// <summary>Stops bobbing.</summary>
    [SceneCallable]
    public void DisableBob() => IsRunning = false;

    /// <summary>Goes back to the start of the wave, and may take the body's present place as the base.</summary>
    public void Reset(bool resetBasePosition)
    {
        FrameCount = 0;
        if (resetBasePosition) TakeBase();
    }

    private protected override void Pose(Moveable target, float value)
    {
        TargetPosition = target.LocalPosition with { Y = BasePosition.Y + value };
        target.LocalVelocity = TargetPosition - target.LocalPosition;
        target.ApplyVelocity();
    }

    protected override void OnEnabled()
    {
        TakeBase();
        base.OnEnabled();
        if (StartEnabled) EnableBob(flip: false);
    }

    private void TakeBase() => BasePosition = Target?.LocalPosition ?? default;
}

/// <summary>Swings a joint about the angle 0, in degrees.</summary>
public sealed class PeriodicRotationDriver : PeriodicDriver<Rotatable>
{
    /// <summary>What swings; unless authored, the nearest rotatable at or above the object.</summary>
    public Rotatable? Rotatable => Target;

    /// <summary>The wave.</summary>
    public SineWave RotationWave { get => m_Wave; set => m_Wave = value; }

    /// <summary>Whether it is swinging.</summary>
    public bool IsRotationEnabled { get => IsRunning; set => IsRunning = value; }

    /// <summary>Whether the wave runs backwards.</summary>
    public bool StartClockwise => IsBackwards;

    /// <summary>Swings on from where it stopped, forwards or backwards.</summary>
    [SceneCallable]
    public void EnableRotation(bool flip) => (IsRunning, IsBackwards) = (true, flip);

    /// <summary>Stops swinging.</summary>
    [SceneCallable]
    public void DisableRotation() => IsRunning = false;

    /// <summary>Goes back to the start of the wave.</summary>
    public void Reset() => FrameCount = 0;

    private protected override void Pose(Rotatable target, float value) => target.Degrees = value;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (StartEnabled) EnableRotation(flip: false);
    }
}

/// <summary>Pulses a part about the scale that it had when the pulsing began, unless another is authored.</summary>
public sealed class PeriodicStretchDriver : PeriodicDriver<Stretchable>
{
    /// <summary>The scale about which it always pulses; 0 for the one that the part has by then.</summary>
    [Authored] internal float m_FixedBase;

    /// <summary>What pulses; unless authored, the nearest stretchable at or above the object.</summary>
    public Stretchable? Stretchable => Target;

    /// <summary>The wave.</summary>
    public SineWave StretchWave => m_Wave;

    /// <summary>The scale about which it pulses.</summary>
    public float BaseStretchScale { get; set; }

    /// <summary>Whether it is pulsing.</summary>
    public bool IsStretchEnabled => IsRunning;

    /// <summary>Whether the wave runs backwards.</summary>
    public bool FlipDirection => IsBackwards;

    /// <summary>Pulses about the present scale from the start of the wave, forwards or backwards.</summary>
    [SceneCallable]
    public void EnableStretch(bool flip)
    {
        FrameCount = 0;
        TakeBase();
        (IsRunning, IsBackwards) = (true, flip);
    }

    /// <summary>Stops pulsing.</summary>
    [SceneCallable]
    public void DisableStretch() => IsRunning = false;

    /// <summary>Goes back to the start of the wave, and to the base scale at once.</summary>
    public void Reset()
    {
        FrameCount = 0;
        Target?.StretchScale = BaseStretchScale;
    }

    private protected override void Pose(Stretchable target, float value) => target.StretchScale = BaseStretchScale + value;

    protected override void OnEnabled()
    {
        TakeBase();
        base.OnEnabled();
        if (StartEnabled) EnableStretch(flip: false);
    }

    private void TakeBase() => BaseStretchScale = m_FixedBase > 0f ? m_FixedBase : Target?.StretchScale ?? 1f;
}
