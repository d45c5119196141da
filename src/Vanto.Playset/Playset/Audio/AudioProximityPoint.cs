/*
 * Turns a position into a loudness: its share of the rolloff distance is looked up on the curve,
 * and the clamped result scales the volume.
 */
using VantoPlayset.Core;

namespace VantoPlayset.Audio;

/// <summary>The settings of a sound that fades with distance, for a component to embed.</summary>
public sealed class AudioProximityPoint : IAudioProximityPoint
{
    [Authored] internal Moveable? m_Moveable;
    [Authored] internal float m_AudioRolloffDistance = 12f;
    [Authored] internal KeyCurve? m_RolloffCurve = KeyCurve.Ease(0f, 1f, 1f, 0f);
    [Authored] internal float m_Volume = 1f;

    public Moveable? Moveable { get => m_Moveable.OrNull(); set => m_Moveable = value; }

    public float AudioRolloffDistance { get => m_AudioRolloffDistance; set => m_AudioRolloffDistance = value; }

    public KeyCurve? RolloffCurve { get => m_RolloffCurve; set => m_RolloffCurve = value; }

    /// <summary>
    /// Clamped on writing, so 1.5 is stored as 1.
    /// </summary>
    public float Volume { get => m_Volume; set => m_Volume = Maths.Clamp01(value); }

    /// <summary>Whether a point exists and has a body.</summary>
    public static bool IsValid(IAudioProximityPoint? point) => point.IsAlive() && point.Moveable.IsAlive();

    public float EvaluateVolume(float position) => Evaluate(this, position);

    /// <summary>
    /// At position 6 with a rolloff distance of 12 the curve is read at 0.5; if it gives 0.25
    /// there, a volume of 0.8 becomes 0.2. Without a curve the result is 0.
    /// </summary>
    internal static float Evaluate(IAudioProximityPoint point, float position) =>
        point.Volume * Maths.Clamp01(point.RolloffCurve?.Evaluate(position / point.AudioRolloffDistance) ?? 0f);
}
