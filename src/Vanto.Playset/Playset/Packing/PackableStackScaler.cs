using VantoPlayset.Core;

namespace VantoPlayset.Sockets;

/// <summary>Shrinks the bottom piece of a packing stack, while what stands on it keeps its size.</summary>
public sealed class PackableStackScaler : PackableStackFollower
{
    [Authored] internal KinematicAccelerationDispatcher? m_AccelerationDispatcher;
    [Authored] internal float m_MinScale;

    /// <summary>Lets the pieces on top feel the shrinking.</summary>
    public KinematicAccelerationDispatcher? AccelerationDispatcher => m_AccelerationDispatcher.OrNull();

    /// <summary>Whether a change of scale is a jump that nobody feels.</summary>
    public bool IsKinematic => IsPacked;

    /// <summary>A scale, kept at a distance from 0 on its own side.</summary>
    public float NonZeroScale(float scale) => MathF.Max(MathF.Abs(scale), MathF.Abs(m_MinScale)) * (scale < 0f ? -1f : 1f);

    protected override void OnAuthored() => m_MinScale = 0.025f;

    protected override void OnActivated()
    {
        Socket?.OnDidDetach += OnDetach;
        base.OnActivated();
    }

    protected override void OnDeactivated()
    {
        base.OnDeactivated();
        Socket?.OnDidDetach -= OnDetach;
    }

    protected override void OnSignal()
    {
        if (PackableStack is not { Socket: { IsEmpty: false } socket, Progress: var progress }) return;
        var scale = NonZeroScale(MotionCurve?.Evaluate(progress) ?? 1f - progress);
        var top = SocketUtil.GetSocket(StackBase);

        if (top is not null) AccelerationDispatcher?.SetPosition(top.Position, updateVelocity: false);
        Resize(socket, scale);
        if (scale != 0f) Resize(top, 1f / scale);
        if (top is not null) AccelerationDispatcher?.SetPosition(top.Position, updateVelocity: !IsKinematic);
        RaiseSignal();
    }

    // Writing the same scale again would still have everything below the socket placed anew.
    private static void Resize(Socket? socket, float scale)
    {
        if (socket?.Transform is { LocalScale: var old } place && old.XY() != new Vector2(scale))
            place.LocalScale = new(scale, scale, old.Z);
    }

    private void OnDetach(Socket socket, ISocketable piece)
    {
        Resize(SocketUtil.GetSocket(piece), 1f);
        Resize(socket, 1f);
    }
}
