using VantoAudio;

namespace VantoPlayset.Walking;

/// <summary>Sounds a step for every footfall, louder for a faster foot.</summary>
public sealed class FootfallAudio : Component
{
    [Authored] internal FootfallSensor?[] m_Sensors = [];
    [Authored] internal AudioSetElementCollection? m_Audio;
    [Authored] internal Vector2 m_InputSpeedRange;
    [Authored] internal Vector2 m_OutputVolumeRange;

    /// <summary>The sensors that are listened to.</summary>
    public IReadOnlyList<FootfallSensor?> Sensors => m_Sensors;

    /// <summary>The sounds of steps.</summary>
    public AudioSetElementCollection? Audio => m_Audio.OrNull();

    /// <summary>Sounds one step.</summary>
    public void OnFootFall(IKLeg leg, Vector2 velocity)
    {
        var share = Maths.InverseLerp(m_InputSpeedRange.X, m_InputSpeedRange.Y, velocity.Length());
        Audio?.Play()?.Volume *= Maths.Lerp(m_OutputVolumeRange.X, m_OutputVolumeRange.Y, share);
    }

    protected override void OnEnabled()
    {
        foreach (var sensor in m_Sensors) sensor?.FootDidFall += OnFootFall;
    }

    protected override void OnDisabled()
    {
        foreach (var sensor in m_Sensors) sensor?.FootDidFall -= OnFootFall;
    }
}
