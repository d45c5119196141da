using VantoPlayset.Core;
using VantoPlayset.Sockets;

namespace VantoPlayset.Pieces;

/// <summary>Lets the stack in which its piece lands feel the jump by which the piece was put in its place.</summary>
public sealed class RecoilOnAttach : Component
{
    [Authored] internal float m_Strength = 0.2f;

    private Socketable? m_Socketable;

    /// <summary>The piece's side of being held.</summary>
    public Socketable? Socketable => this.CachedInParents(ref m_Socketable);

    /// <summary>Where the piece was before it was last attached.</summary>
    public Vector2 Position { get; set; }

    /// <summary>Pushes the bottom piece of a stack, and all on it, without changing any velocity.</summary>
    public void ApplyRecoil(Socketable? socketable, Vector2 delta) =>
        Moveable.TriggerAccelerationEvent(socketable.OrNull()?.Root.Moveable, delta * m_Strength);

    protected override void OnEnabled()
    {
        if (Socketable is not { } socketable) return;
        Position = socketable.Transform.XY;
        socketable.OnWillAttach += OnWillAttach;
        socketable.OnDidAttach += OnDidAttach;
    }

    protected override void OnDisabled()
    {
        m_Socketable?.OnWillAttach -= OnWillAttach;
        m_Socketable?.OnDidAttach -= OnDidAttach;
    }

    private void OnWillAttach(Socket socket, Socketable socketable) => Position = socketable.Transform.XY;

    private void OnDidAttach(Socket socket, Socketable socketable)
    {
        var delta = Position - socketable.Transform.XY;
        if (delta != Vector2.Zero) SocketManager.Instance?.DelayCall += () => ApplyRecoil(socketable, delta);
    }
}
