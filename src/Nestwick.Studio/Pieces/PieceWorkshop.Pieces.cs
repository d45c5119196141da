using VantoCore.Depth;
using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoPlayset.Flooring;
using VantoPlayset.Panning;
using VantoPlayset.Pieces;
using VantoPlayset.Rigs;
using VantoPlayset.Sockets;
using VantoPlayset.Spots;
using VantoSignalFlow;
using VantoTouch;

namespace Nestwick.Studio;

// What things and characters have in common. The root never turns or squashes, so the anchors stay true; the body on it does.
public sealed partial class PieceWorkshop
{
    /// <summary>The priority of the rim around a piece: below all that is drawn, so that it steals no finger from a neighbour.</summary>
    public const int RimPriority = -1;

    private const float Pixel = 1f / DrawingDesk.UnitsPerSceneUnit;
    private const float Rim = 16f * Pixel;
    private const float SmallestTarget = 124f * Pixel;
    private const int BodyPriority = 10;

    private static Vector2 FootOf(PieceKind kind) => new(0f, -kind.Drawing.Bounds.YMax / 2f);

    private Sketch Root(PieceKind kind, Rect target, Socket? top, out Grabbable grabbable)
    {
        var (foot, height) = (FootOf(kind), kind.Drawing.Bounds.YMax);
        var root = Thing(kind.Name).With<Layer>().With<Moveable>().With<Socketable>().With<Alignable>().With<Floorable>()
            .With(out grabbable).With<GrabbedPanTarget>().With<RigDriver>().With(out SpotMessageRouter router)
            .With<Piece>(piece =>
            {
                (piece.SKU, piece.m_Mass, piece.IsEdible, piece.m_IsTrashable) = (kind.Key, kind.Mass, kind.IsFood, !kind.IsCast);
                (piece.m_Socket, piece.m_SpotMessageRouter) = (top, router);
            });
        foreach (var fit in kind.Fits) root.Object.Add(MarkOf(fit));

        var reach = Vector2.Max(target.Size + new Vector2(2f * Rim), new(SmallestTarget));
        return Touchable<TouchArea>(root, Rect.Around(foot + target.Center, reach), grabbable)
            .Then(item => item.Get<TouchArea>()?.Priority = RimPriority)
            .Holding(
                Footing(kind).At(foot),
                Thing("Seat").At(foot.X, foot.Y + (kind.IsCast ? kind.Drawing.Level("seat") : 0f)).With<ButtAnchor>(),
                Thing("Grip").At(foot.X, foot.Y + MathF.Min(0.4f * height, 36f * Pixel)).With<GripAnchor>(),
                Thing("Hook").At(foot + Outline.Peak(kind.Drawing) - new Vector2(0f, 10f * Pixel)).With<HookAnchor>());
    }

    // This has to stay the first child: sockets switch on a piece's first sound as it lands, and floors its first renderer.
    private Sketch Footing(PieceKind kind)
    {
        var shadow = DrawingDesk.Art.Get("effects/GroundShadow");
        return Thing("Foot").With<FootAnchor>()
            .With<AudioOnEnable>(landing => (landing.m_Audio, landing.Enabled) = (m_Sounds.Drop(kind), false))
            .Holding(Thing("Shadow").At(5f * Pixel, 0f).Scaled(kind.Drawing.Length("foot") / shadow.Length("foot"))
                .Now(item => shadow.ShowOn(item).Enabled = false));
    }

    private Sketch Touchable<T>(Sketch item, Rect bounds, Grabbable grabbable) where T : TouchArea => item
        .With<T>(area =>
            (area.Camera, area.UseRendererBounds, area.Center, area.Extents) = (m_Camera, false, bounds.Center, bounds.Size / 2f))
        .With<TouchAreaGrabber>(grabber => grabber.m_Grabbable = grabbable);

    // Leans and squashes about the foot. It gives under whatever is put on it or on the stack above.
    private static Sketch Body(Sketch body, PieceKind kind, Springiness lean, Sketch? top, out StretchSpring squash)
    {
        var height = kind.Drawing.Bounds.YMax;
        lean.Weighing(kind.Mass).Swing(body, new(0f, height / 2f), out var swing);
        Feel.SquashOf(kind).Squash(body, height, out squash);
        if (top is null) return body;

        top.With(out SnappingForce load, force => force.m_ForceClamp = Feel.Nudge);
        foreach (var spring in new Component[] { swing, squash })
            top.With<SnappingForceRouter>(router => (router.m_SnappingForce, router.m_Target) = (load, spring));
        return body;
    }

    // Beside the body and not below it, or the squashes of a tower would multiply. It follows a dock instead.
    private Sketch Carrier(string name, PieceKind kind, Fit fit, Hold hold, MoveableDock dock, out Socket socket) =>
        Place(name, fit, hold, out socket)
            .With<MoveableAnchor>(anchor => (anchor.m_Dock, anchor.RotationTracking) = (dock, hold == Hold.Grip ? 0f : 1f))
            .With<SocketAudio>(audio => (audio.m_AttachAudio, audio.m_RolloffDistance) = (m_Sounds.Knock(kind), 10f));

    // A chain of signals that runs when a finger comes or goes: the piece sounds, and is drawn out for as long as it is held.
    private Sketch Answer(PieceKind kind, Grabbable grabbable, StretchSpring squash, out Component changed)
    {
        var answer = Thing("Answer")
            .With(out AudioOnEnable sound, it => (it.m_Audio, it.Enabled) = (m_Sounds.Touch(kind), false))
            .With(out ComponentEnabler change, it => (it.m_SignalProvider, it.Component, it.BoolProvider) = (m_EachFrame, sound, grabbable))
            .With(out StretchSpringProvider spring, it => it.m_StretchSpring = squash)
            .With(out SerializedFloat stretch, it => it.m_FloatValue = Feel.HeldStretch * kind.Drawing.Bounds.YMax)
            .With(out StretchSpringRestOffsetter relax, it => (it.m_SignalProvider, it.m_StretchSpringProvider) = (change, spring))
            .With(out SignalGate held, it => (it.m_SignalProvider, it.BoolProvider) = (relax, grabbable))
            .With<StretchSpringRestOffsetter>(it =>
                (it.m_SignalProvider, it.m_StretchSpringProvider, it.m_RestOffsetProvider) = (held, spring, stretch));
        changed = change;
        return answer;
    }
}
