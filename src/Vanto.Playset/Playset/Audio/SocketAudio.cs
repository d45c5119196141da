using VantoPlayset.Sockets;

namespace VantoPlayset.Audio;

/// <summary>Plays a sound when a socket gains a piece and another when it loses one, quieter far from the view.</summary>
public sealed class SocketAudio : SocketListener
{
    private static readonly PerRun<bool> s_IsEnabled = new();

    [Authored] internal SceneObject? m_AttachAudio;
    [Authored] internal SceneObject? m_DetachAudio;
    [Authored] internal float m_RolloffDistance = 5f;
    [Authored] internal Vector2 m_RolloffOrigin;

    /// <summary>Whether sounds of sockets may start; the scene's controller sets it.</summary>
    public static bool IsEnabled { get => s_IsEnabled.Value; set => s_IsEnabled.Value = value; }

    /// <summary>The object that names the sound of arriving.</summary>
    public SceneObject? AttachAudio => m_AttachAudio;

    /// <summary>The object that names the sound of leaving.</summary>
    public SceneObject? DetachAudio => m_DetachAudio;

    /// <summary>Plays a sound from where the socket is.</summary>
    public void PlayAudio(SceneObject? audio)
    {
        if (IsEnabled) AudioUtil.PlayFrom(audio, Socket?.Position, m_RolloffOrigin, m_RolloffDistance);
    }

    protected override void OnDidAttach(Socket socket, ISocketable piece) => PlayAudio(m_AttachAudio);

    protected override void OnDidDetach(Socket socket, ISocketable piece) => PlayAudio(m_DetachAudio);
}
