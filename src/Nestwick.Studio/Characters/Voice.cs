namespace Nestwick.Studio;

/// <summary>One of the six throats, such as "Tiny", moved by some half-tones.</summary>
public sealed record Voice(string Throat, float Pitch = 0f)
{
    /// <summary>What it makes of a sound such as "Giggle". A face knows no pitch, so the clip gets another sample rate.</summary>
    public SoundClip Clip(string sound)
    {
        var clip = SoundDesk.Clip(Throat + sound);
        if (Pitch == 0f) return clip;
        var rate = Maths.RoundToInt(clip.SampleRate * MathF.Pow(2f, Pitch / 12f));
        return new(clip.Samples.ToArray(), clip.Channels, rate) { Name = $"{clip.Name}{Pitch:+0;-0}" };
    }
}
