using VantoPlayset.Core;
using VantoPlayset.Flooring;
using VantoPlayset.Rigs;
using VantoPlayset.Sockets;

namespace VantoPlayset.Pieces;

/// <summary>Freezes the legs below it while their character stands on a floor, or by its feet in a socket.</summary>
public sealed class LockStandingLegs : SocketPose
{
    private RotatingMotionReactor[]? m_MotionReactors;
    private PartDriver[]? m_PartDrivers;

    /// <summary>The piece's side of standing on floors.</summary>
    public Floorable? Floorable => FloorableUtil.GetFloorable(Piece);

    /// <summary>What lets the legs swing.</summary>
    public RotatingMotionReactor[] MotionReactors => m_MotionReactors ??= [.. Object.GetAllInChildren<RotatingMotionReactor>()];

    /// <summary>What steps the legs.</summary>
    public PartDriver[] PartDrivers => m_PartDrivers ??= [.. Object.GetAllInChildren<PartDriver>()];

    private protected override Type AnchorType => typeof(FootAnchor);

    /// <summary>The piece's own lock, if it has one.</summary>
    public static LockStandingLegs? FindInstance(ISocketable? piece) => Find<LockStandingLegs>(piece);

    /// <summary>Straightens the legs and stops them.</summary>
    public void Lock()
    {
        foreach (var reactor in MotionReactors)
        {
            reactor.Enabled = false;
            if (reactor.Spring is { Rotatable: { } leg } spring) (leg.Degrees, leg.AngularVelocity) = (spring.RestAngle, 0f);
        }

        foreach (var driver in PartDrivers)
        {
            driver.UpdateDriver();
            driver.Enabled = false;
        }
    }

    /// <summary>Lets the legs dangle again.</summary>
    public void Unlock()
    {
        foreach (var reactor in MotionReactors) reactor.Enabled = true;
        foreach (var driver in PartDrivers) driver.Enabled = true;
    }

    private protected override void Enter() => Lock();

    private protected override void Leave()
    {
        if (!FloorableUtil.IsFloored(Piece)) Unlock();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Floorable?.OnDidApplyFloor += OnLanded;
        Floorable?.OnDidLeaveFloor += OnLifted;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Floorable?.OnDidApplyFloor -= OnLanded;
        Floorable?.OnDidLeaveFloor -= OnLifted;
    }

    private void OnLanded(Floorable floorable, FloorPoint point) => Lock();

    private void OnLifted(Floorable floorable, FloorPoint point) => Unlock();
}
