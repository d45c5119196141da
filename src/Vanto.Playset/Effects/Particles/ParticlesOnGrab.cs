using VantoPlayset.Core;
using VantoPlayset.Sockets;
using VantoTouch;

namespace VantoPlayset.Effects;

/// <summary>Plays, pauses or stops an effect when something or its rider is grabbed, and again when the last hold ends.</summary>
public sealed class ParticlesOnGrab : ParticleSwitch
{
    /// <summary>What each grab does.</summary>
    [Authored] public TriggerType TriggerOnGrab;

    /// <summary>What the end of the last hold does.</summary>
    [Authored] public TriggerType TriggerOnRelease;

    /// <summary>What is watched; change it with <see cref="SetGrabbable"/> while enabled.</summary>
    [Authored] public Grabbable? Grabbable;

    /// <summary>Sockets whose arrivals are watched too.</summary>
    [Authored] public List<Socket?> GrabbableSockets = [];

    private int m_GrabCount;

    /// <summary>Watches something else.</summary>
    public void SetGrabbable(Grabbable? grabbable)
    {
        Grabbable?.OnGrab -= OnGrab;
        Grabbable?.OnRelease -= OnRelease;
        Grabbable = grabbable;
        Grabbable?.OnGrab += OnGrab;
        Grabbable?.OnRelease += OnRelease;
    }

    protected override void OnEnabled()
    {
        SetGrabbable(Grabbable);
        foreach (var socket in GrabbableSockets)
        {
            socket?.OnDidAttach += OnDidAttach;
            socket?.OnDidDetach += OnDidDetach;
        }
    }

    protected override void OnDisabled()
    {
        Grabbable?.OnGrab -= OnGrab;
        Grabbable?.OnRelease -= OnRelease;

        // The release of a hold that is cut short goes unheard, and would be waited for ever after.
        m_GrabCount = 0;
        foreach (var socket in GrabbableSockets)
        {
            socket?.OnDidAttach -= OnDidAttach;
            socket?.OnDidDetach -= OnDidDetach;
        }
    }

    private void OnGrab(Grabbable grabbable, Touch touch)
    {
        m_GrabCount++;
        Apply(TriggerOnGrab);
    }

    private void OnRelease(Grabbable grabbable, Touch touch) => CountRelease();

    private void CountRelease()
    {
        m_GrabCount = Math.Max(0, m_GrabCount - 1);
        if (m_GrabCount == 0) Apply(TriggerOnRelease);
    }

    private void OnDidAttach(Socket socket, ISocketable piece)
    {
        Forget(piece);
        GrabbableUtil.AddGrabAction(piece, OnGrab);
        GrabbableUtil.AddReleaseAction(piece, OnRelease);
    }

    private void OnDidDetach(Socket socket, ISocketable piece)
    {
        CountRelease();
        Forget(piece);
    }

    private void Forget(ISocketable piece)
    {
        GrabbableUtil.RemoveGrabAction(piece, OnGrab);
        GrabbableUtil.RemoveReleaseAction(piece, OnRelease);
    }
}
