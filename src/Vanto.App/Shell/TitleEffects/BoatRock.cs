namespace Standalone.Title.Effect;

/// <summary>Rocks and bobs an object like a boat on water, the harder the faster it moves sideways.</summary>
public class BoatRock : Component
{
    private const float Stiffness = 30f;
    private const float KeptPerFrame = 0.96875f;

    [Authored] internal SinusoidParams m_RotationSine;
    [Authored] internal SinusoidParams m_BobSine;
    [Authored] internal float m_MaxVelocityAmpScale;
    [Authored] internal float m_MaxVelocity;

    /// <summary>The seconds of rocking so far.</summary>
    public float ActiveTime { get; set; }

    /// <summary>The factor on both waves.</summary>
    public float AmpScale { get; set; }

    /// <summary>How fast that changes.</summary>
    public float AmpScaleVelocity { get; set; }

    /// <summary>The place of rest.</summary>
    public Vector3 BaseBobPosition { get; set; }

    /// <summary>Where the object was in the scene a frame ago.</summary>
    public Vector3 LastPosition { get; set; }

    /// <summary>The local height; setting it lifts the object that far from its place of rest.</summary>
    public float Bob { get => Transform.LocalPosition.Y; set => Transform.LocalPosition = BaseBobPosition + Vector3.UnitY * value; }

    /// <summary>The local turn in degrees.</summary>
    public float Angle { get => Transform.LocalAngle; set => Transform.LocalAngle = value; }

    protected override void OnAuthored()
    {
        m_RotationSine = new(3f, 0.2f);
        m_BobSine = new(0.05f, 0.5f);
        m_MaxVelocityAmpScale = 3f;
        m_MaxVelocity = 2f;
    }

    protected override void OnFirstFrame() => (AmpScale, BaseBobPosition) = (1f, Transform.LocalPosition);

    protected override void OnFrame()
    {
        var seconds = FrameClock.Delta;
        if (m_MaxVelocity > 0f && m_MaxVelocityAmpScale > 0f && seconds > 0f) FollowSpeed(seconds);
        ActiveTime += seconds;
        Bob = AmpScale * m_BobSine.Evaluate(ActiveTime);
        Angle = AmpScale * m_RotationSine.Evaluate(ActiveTime);
    }

    private void FollowSpeed(float seconds)
    {
        var velocity = Transform.DirectionToLocal((Transform.Position - LastPosition) / seconds);
        LastPosition = Transform.Position;
        var target = Maths.Lerp(1f, m_MaxVelocityAmpScale, m_MaxVelocityAmpScale * MathF.Abs(velocity.X) / m_MaxVelocity);
        AmpScaleVelocity = (AmpScaleVelocity + (target - AmpScale) * seconds * Stiffness) * MathF.Pow(KeptPerFrame, seconds * 60f);
        AmpScale += AmpScaleVelocity * seconds;
    }

    /// <summary>A sine wave.</summary>
    public struct SinusoidParams(float amplitude, float frequency, float phase = 0f)
    {
        /// <summary>The height of a crest.</summary>
        [Authored] public float Amplitude = amplitude;

        /// <summary>Cycles a second.</summary>
        [Authored] public float Frequency = frequency;

        /// <summary>The head start, in cycles.</summary>
        [Authored] public float Phase = phase;

        /// <summary>The wave's value at a time.</summary>
        public readonly float Evaluate(float time) => Amplitude * MathF.Sin(MathF.Tau * (Frequency * time + Phase));
    }
}
