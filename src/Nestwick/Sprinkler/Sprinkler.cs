using VantoPlayset.Core;
using VantoPlayset.Sockets;
using VantoTouch;

namespace Nestwick.Sprinkler;

/// <summary>Makes a piece spray while it is held, and a little when something is put on it.</summary>
public sealed class Sprinkler : Component
{
    [Authored] internal SprinklerEmissionPoint[] m_EmissionPoints = [];
    [Authored] internal Grabbable? m_Grabbable;
    [Authored] internal Socket? m_Socket;
    [Authored] internal Rgba m_Color;

    /// <summary>The piece's hold: the authored one, or the one on the object.</summary>
    public Grabbable? Grabbable => this.Cached(ref m_Grabbable);

    /// <summary>The piece's own socket: the authored one, or the first at or below the object.</summary>
    public Socket? Socket => this.CachedInChildren(ref m_Socket);

    /// <summary>Lets each nozzle count one step towards its next burst.</summary>
    public void CreateSplash()
    {
        foreach (var point in m_EmissionPoints)
            point.m_SprinklerSplash.OrNull()?.CreateBurst(point.m_ParticleMoveable, m_Color, point.m_SplashLayer);
    }

    protected override void OnEnabled()
    {
        Grabbable?.OnGrab += OnGrab;
        Socket?.OnDidAttach += OnDidAttach;
    }

    protected override void OnFrame()
    {
        if (Grabbable is { IsGrabbed: true }) CreateSplash();
    }

    protected override void OnDisabled()
    {
        m_Grabbable?.OnGrab -= OnGrab;
        m_Socket?.OnDidAttach -= OnDidAttach;
    }

    private void OnGrab(Grabbable grabbable, Touch touch) => CreateSplash();

    private void OnDidAttach(Socket socket, ISocketable piece) => CreateSplash();
}
