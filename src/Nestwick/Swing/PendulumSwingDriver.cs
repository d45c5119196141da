using VantoPlayset.Sockets;
using VantoPlayset.Spots;

namespace Nestwick.PendulumSwing;

/// <summary>Steps a rope swing, and lets its rope feel the weight and the push of whoever gets on.</summary>
public sealed class PendulumSwingDriver : SpotDriver
{
    [Authored] internal Socket? m_Socket;
    private PendulumSwingDragger? m_Dragger;
    private PendulumSwingRopeModel? m_RopeModel;
    private PendulumSwingRopeView? m_RopeView;
    private SnappingForce? m_SnappingForce;

    /// <summary>The seat.</summary>
    public Socket? Socket => m_Socket.OrNull();

    /// <summary>Who knows the fingers on the swing.</summary>
    public PendulumSwingDragger? Dragger => this.Cached(ref m_Dragger);

    /// <summary>The rope as it swings.</summary>
    public PendulumSwingRopeModel? RopeModel => this.CachedInChildren(ref m_RopeModel);

    /// <summary>The rope as it is seen.</summary>
    public PendulumSwingRopeView? RopeView => this.CachedInChildren(ref m_RopeView);

    /// <summary>Who passes on the pushes of new riders: the one on the seat's object.</summary>
    public SnappingForce? SnappingForce => Socket?.Cached(ref m_SnappingForce);

    public override void UpdateDriver()
    {
        if (RopeModel is not { } model) return;
        Dragger?.DragAngular();
        model.UpdateModel();
        RopeView?.UpdateView(model);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        SnappingForce?.OnForceAt += OnForceAt;
        Socket?.OnDidAttachInChildren += OnLoaded;
        Socket?.OnWillDetachInChildren += OnUnloading;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        m_SnappingForce?.OnForceAt -= OnForceAt;
        m_Socket?.OnDidAttachInChildren -= OnLoaded;
        m_Socket?.OnWillDetachInChildren -= OnUnloading;
    }

    private void OnForceAt(Vector2 force, Vector2 point) => RopeModel?.ApplyForce(force);

    private void OnLoaded(Socket socket, ISocketable piece) => RopeModel?.Rotatable.Mass += socket.NestedChildMass;

    private void OnUnloading(Socket socket, ISocketable piece) => RopeModel?.Rotatable.Mass -= socket.NestedChildMass;
}
