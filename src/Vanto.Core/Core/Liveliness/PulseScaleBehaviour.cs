namespace VantoUtils;

/// <summary>Lets an object swell and shrink for as long as it is switched on.</summary>
public sealed class PulseScaleBehaviour : ScaleBehaviour
{
    /// <summary>How far it swells.</summary>
    [Authored] public int AmplitudeInPercent;

    /// <summary>The length of one pulse; with 0 or less the object is left alone.</summary>
    [Authored] public int PeriodInFrames;

    /// <summary>Starts the pulse over from rest.</summary>
    public void Trigger() => StartAt(1f);

    protected override void OnAuthored() => (AmplitudeInPercent, PeriodInFrames) = (10, 60);

    protected override void OnFrame()
    {
        Init();
        if (PeriodInFrames <= 0) return;
        FrameCount = (FrameCount + 1) % PeriodInFrames;
        var swell = MathF.Sin(FrameCount * MathF.PI / (PeriodInFrames * 0.5f));
        Transform.LocalScale = InitialScale * (1f + swell * AmplitudeInPercent / 100f);
    }
}
