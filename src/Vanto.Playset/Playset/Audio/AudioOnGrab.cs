using VantoPlayset.Core;
using VantoPlayset.Sockets;
using VantoTouch;

namespace VantoPlayset.Audio;

/// <summary>Lets a loop swell while a finger holds something, or a piece in one of its sockets.</summary>
public sealed class AudioOnGrab : Component
{
    /// <summary>What is held.</summary>
    [Authored] public Grabbable? Grabbable;

    /// <summary>The sockets whose pieces count as a part of it.</summary>
    [Authored] public List<Socket?> GrabbableSockets = [];

    [Authored] internal MusicOnEnable? m_GrabbedAudioLoop;
    [Authored] internal float m_FadeInDuration;
    [Authored] internal float m_FadeOutDuration;

    private readonly List<Grabbable> m_Watched = [];
    private bool m_DidSwell;

    /// <summary>Whether the loop is up or on its way there.</summary>
    public bool Running { get; set; }

    /// <summary>A routine that moves the loop's volume from where it is.</summary>
    public IEnumerator FadeVolume(float duration, float targetVolume)
    {
        if (m_GrabbedAudioLoop.OrNull() is { } loop)
            yield return AudioUtil.Fade(loop.Volume, targetVolume, duration, volume => loop.Volume = volume);
    }

    protected override void OnEnabled()
    {
        Watch(Grabbable);
        foreach (var socket in GrabbableSockets.OfType<Socket>())
        {
            socket.OnDidAttach += OnAttachPiece;
            socket.OnDidDetach += OnDetachPiece;
            foreach (var piece in socket.WalkContents()) OnAttachPiece(socket, piece);
        }

        Rest();
    }

    protected override void OnDisabled()
    {
        while (m_Watched is [.., var last]) Unwatch(last);
        foreach (var socket in GrabbableSockets)
        {
            socket?.OnDidAttach -= OnAttachPiece;
            socket?.OnDidDetach -= OnDetachPiece;
        }

        Rest();

        // Its fade has just been ended: a toy that is put away in the hand would come back at full volume, held by nobody.
        if (m_DidSwell) m_GrabbedAudioLoop?.Volume = 0f;
    }

    private void OnGrab(Grabbable grabbable, Touch touch)
    {
        // A grab that takes a piece out of its socket still arrives here afterwards, but its release never would.
        if (Running || !m_Watched.Contains(grabbable)) return;
        StopAllRoutines();
        StartRoutine(FadeVolume(m_FadeInDuration, 1f));
        Running = m_DidSwell = true;
    }

    private void OnRelease(Grabbable? grabbable, Touch? touch)
    {
        Rest();
        StartRoutine(FadeVolume(m_FadeOutDuration, 0f));
    }

    private void OnAttachPiece(Socket socket, ISocketable piece) => Watch(GrabbableUtil.GetGrabbable(piece));

    private void OnDetachPiece(Socket socket, ISocketable piece)
    {
        OnRelease(null, null);
        Unwatch(GrabbableUtil.GetGrabbable(piece));
    }

    private void Rest()
    {
        StopAllRoutines();
        Running = false;
    }

    private void Watch(Grabbable? grabbable)
    {
        if (grabbable is null || m_Watched.Contains(grabbable)) return;
        m_Watched.Add(grabbable);
        grabbable.OnGrab += OnGrab;
        grabbable.OnRelease += OnRelease;
    }

    private void Unwatch(Grabbable? grabbable)
    {
        if (grabbable is null || !m_Watched.Remove(grabbable)) return;
        grabbable.OnGrab -= OnGrab;
        grabbable.OnRelease -= OnRelease;
    }
}
