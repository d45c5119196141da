namespace VantoUtils;

/// <summary>Squashes an object and lets it spring back; it switches itself off when the bounce is over.</summary>
public sealed class BounceScaleBehaviour : ScaleBehaviour
{
    /// <summary>How far a trigger squashes.</summary>
    [Authored] public float AmplitudeInPercent;

    /// <summary>The length of a bounce; with 0 or less it never ends.</summary>
    [Authored] public int DurationInFrames;

    /// <summary>The share of its speed that the spring loses each frame.</summary>
    [Authored] public float Damping;

    /// <summary>The share of the way to rest that the spring gains as speed each frame.</summary>
    [Authored] public float Strength;

    /// <summary>The change of scale in each frame.</summary>
    public Vector3 ScaleVelocity { get; set; }

    /// <summary>Starts a bounce, with the speed that an earlier one left.</summary>
    public void Trigger() => StartAt(1f - AmplitudeInPercent / 100f);

    protected override void OnAuthored()
    {
        AmplitudeInPercent = 30f;
        DurationInFrames = 60;
        Damping = 0.15f;
        Strength = 0.15f;
    }

    protected override void OnFrame()
    {
        Init();
        ScaleVelocity = ScaleVelocity * (1f - Damping) + (InitialScale - Transform.LocalScale) * Strength;
        Transform.LocalScale += ScaleVelocity;
        if (++FrameCount != DurationInFrames) return;
        Transform.LocalScale = InitialScale;
        Enabled = false;
    }
}
