using VantoPlayset.Audio;
using VantoPlayset.Eating;
using VantoPlayset.Looking;
using VantoPlayset.Sockets;

namespace Nestwick.Studio;

/// <summary>What a scene needs so that characters look and eat. It stands above them all, and so serves later ones too.</summary>
internal static class Mealtimes
{
    /// <summary>Above snapping: most characters have a hand or the top of the head within its reach of the mouth.</summary>
    private const int Priority = 90;

    private const float MouthReach = 1f;

    /// <summary>Food that is let go faster than this, in units a frame, is thrown past the mouth.</summary>
    private const float FastestBite = 0.3f;

    public static void AddTo(Site school)
    {
        var munch = school.Sound("Munch");
        school.Rig.Content.Holding(Splats.Make("Crumbs", count: 9, speed: 0.08f, size: 1.05f, out var crumbs));
        school.Root.With<SplattingEatObserver>(observer => observer.m_SplatLayer = crumbs);
        school.Root.With<LookTargetMap>().With(out EaterMap mouths).Holding(Thing("Meals").With<Socket>()
            .With<SocketAudio>(audio => audio.m_AttachAudio = munch)
            .With(out EdiblePieceSocket meal, it => it.m_DetachedPieceSocket = school.Modes.AirSocket)
            .With<EdiblePieceAcceptor>(acceptor =>
            {
                (acceptor.m_AcceptorPriority, acceptor.m_EdiblePieceSocket) = (Priority, meal);
                (acceptor.m_DistanceLimit, acceptor.m_SpeedLimit) = (MouthReach, FastestBite);
                (acceptor.m_EaterMap, acceptor.m_BlockerMap) = (mouths, school.Blockers);
            }));
    }
}
