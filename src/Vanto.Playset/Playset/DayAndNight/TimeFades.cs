using VantoPlayset.Audio;

namespace VantoPlayset.Time;

/// <summary>The routines by which looks and sounds follow a day and night, the scene's or a room's own.</summary>
public static class TimeFades
{
    private const float Negligible = 1e-4f;

    /// <summary>Springs a number to a goal, and sets it exactly there as soon as it is near or neither moves nor is pulled.</summary>
    public static IEnumerator Spring(float value, Func<float> goal, float response, float damping, Action<float> apply)
    {
        float gap, velocity = 0f;
        do
        {
            gap = goal() - value;
            velocity += gap * response;
            value += velocity;
            velocity *= damping;
            apply(value);
            yield return null;
        }
        while (MathF.Abs(gap) > Negligible && MathF.Max(MathF.Abs(velocity), MathF.Abs(gap * response)) > Negligible);
        apply(goal());
    }

    /// <summary>Closes a share of the gap to a volume each frame; silence is reached exactly.</summary>
    public static IEnumerator Volume(IAudioProximityPoint? audio, Func<float> goal, float response)
    {
        if (audio is null) yield break;
        while (goal() - audio.Volume is var gap && MathF.Abs(gap) > Negligible)
        {
            audio.Volume += gap * response;
            yield return null;
        }
        if (goal() == 0f) audio.Volume = 0f;
    }
}
