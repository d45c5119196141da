using Nestwick.Force;
using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoPlayset.Effects;
using VantoPlayset.Effects.Bendy;
using VantoPlayset.Rigs;
using VantoPlayset.Sockets;
using VantoPlayset.Spots.Water;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The pond: what is dropped in splashes and bobs, and what may be thrown away sinks after a while and goes home.</summary>
internal sealed class Pond : Fixture
{
    /// <summary>
    /// Water is tested at a piece's middle. Any lower above the line, and the tall would reach the floor first, and come back from a visit to
    /// the creator before the pond, as their middle is so high while they swim.
    /// </summary>
    private const float CatchingHeight = 1.9f;

    /// <summary>With <see cref="Lift"/>, how deep a piece of mass 1 lies in the water.</summary>
    private const float Gravity = 0.003f;

    private const float Lift = 0.02f;

    private readonly List<Component> m_Reeds = [];

    private float WaterLine => Art.Point("socket", "left").Y;

    protected override void Make()
    {
        Root.With<RigDriver>().Holding(Picture(Art["back"]).DarkAtNight()).Holding(Art.All("reed-*").Select(Reed)).Holding(
            Picture(Art["lily"]),
            LilyPad.Make(School).At(Art.Point("socket", "lily")),
            Wave(Art["wave-back"], velocity: -0.005f),
            Water(),
            Wave(Art["wave-front"], velocity: 0.007f),
            Picture(Art["bank"]).DarkAtNight());
        Root.Holding(new[] { -180f, 0f, 180f }.Select(Ripple)).With(out PondDriver pond, it =>
        {
            (it.m_LeftBound, it.m_RightBound) = (Art.Point("socket", "left").X, Art.Point("socket", "right").X);
            it.m_WaterHeight = WaterLine + CatchingHeight;
        });
        School.Modes.Hand.With<AttachToPond>(it => (it.m_PondDriver, it.m_PassThroughSocket) = (pond, School.Modes.AirSocket));

        // What swam here before a visit to the creator comes back in the air.
        School.Modes.Air.With<FloatOnArrival>(it => it.m_PondDriver = pond);
    }

    private static Sketch Wave(Drawing wave, float velocity) => Picture(wave)
        .Now(item => item.Get<MeshRenderer>()!.SharedMaterial = new(Shader.Water))
        .With<PondWave>(it =>
        {
            it.Amplitude = 0.05f;
            it.Wavelength = 5f;
            it.Velocity = velocity;
        });

    private Sketch Reed(Drawing reed, int index)
    {
        var stalk = Rigging.Bendable(reed, out var dock);
        var bend = Thing("Sway").With<Rotatable>(it => it.m_LocalEndPoint = new(0f, reed.Bounds.YMax))
            .With(out RotationSpring sway, it =>
            {
                it.Stiffness = 0.014f + 0.004f * index;
                it.Damping = 0.04f;
                it.RotationLimit = 16f;
            })
            .With<BendyPartDriver>(it => it.m_BendyMesh = dock.Get<BendyMesh>());
        m_Reeds.Add(sway);
        var area = reed.Bounds with { X = reed.Bounds.X - 0.2f, Width = reed.Bounds.Width + 0.4f };
        stalk.Holding(bend).Sensing(School, out _, area).Pushing(ForceUtil.ForceDirection.Left, 0.1f, sway);
        return index == 1 ? stalk.Sounding(School.Sound("PaperPickUp")) : stalk;
    }

    // A third of the water, which splashes under a finger.
    private Sketch Ripple(float x) => Layered("Ripple").At(Pixels(x, -130f))
        .Holding(NamedEffects.Drop.Scaled(0.8f).Make(out var drops))
        .Sensing(School, out _, Rect.Around(default, Pixels(180f, -130f))).Sounding(School.Sound("Splash")).Scattering(drops);

    private Sketch Water()
    {
        var gurgle = School.Sound("Bubbles");
        var bubbles = NamedEffects.Bubble.In(Palette.Paper) with { Speed = new(2.5f, 4.5f), Spread = 15f, Lifetime = new(1f, 1.5f) };
        var water = Layered("Water").At(0f, WaterLine).Holding(NamedEffects.Drip.Make(out var drips), bubbles.Make(out var rising));
        var raft = Afloat(School.Toys.Place("Raft", Fit.Any, Hold.Seat, out var seat, takesDrops: false), seat, drips).As(out var template);
        var afloat = Layered("Afloat").Holding(Layout.Places.Select((_, index) => Moored(index, drips)))
            .With(out SnappingForce load, it => it.m_ForceClamp = 0.06f);

        // Once a piece's top is just below the crests it is out of sight, and soon gone.
        return water.Holding(
            Thing("Template").Inactive().Holding(raft),
            Layered("Deep").At(0f, -0.1f).With(out Socket deep).With<SocketAudio>(it => it.m_AttachAudio = gurgle)
                .With<ParticleGiver>(it =>
                {
                    (it.OnAttach, it.AddToFront) = (ParticleGiver.TriggerType.Give, true);
                    it.ParallaxParticles = rising;
                }),
            afloat.Holding(Rigging.AfterOpening(load)).With<PondSocketDriver>(it =>
            {
                (it.m_ClonablePondSocket, it.m_SubmergedSocket) = (template, deep);
                (it.m_Gravity, it.m_FloatWeightLimit) = (Gravity, 3f * Gravity);
                (it.m_FloatStiffness, it.m_FloatDamping) = (Lift, 0.06f);
                (it.m_SinkDelay, it.m_SinkDamping) = (2.5f, 0.07f);
                (it.m_SinkWeightLimit, it.m_SubmergedDepth) = (0.002f, 0.3f);

                // Any faster, and what is thrown in flat near an end would stop there with a jerk.
                (it.m_ImpartVelocityOnAttach, it.m_VelocityLimit) = (true, 0.036f);
            }));
    }

    // A place that is always there. What is at home in it lies still and as deep as it should from the start.
    private Sketch Moored(int index, ParallaxParticles drips)
    {
        var draught = Layout.Places[index].Holds.Sum(kind => PieceKinds.Get(kind).Mass) * Gravity / Lift;
        return Afloat(Seat(index, out var socket).At(0f, -draught), socket, drips).At(PointOf(index).X, 0f).Holding(
            Rigging.AfterOpening(socket.Get<ParticlesOnAttach>()!),
            Rigging.AfterOpening(socket.Get<ForceOnAttach>()!));
    }

    // The socket is the body that bobs, about the layer that holds it.
    private Sketch Afloat(Sketch place, Socket socket, ParallaxParticles drips)
    {
        var (sound, splash) = (School.Sound("Splash"), NamedEffects.Drop.Scaled(1.2f) with { Count = 14, Area = new(1.4f, 0f) });
        var mooring = Layered("Mooring").Holding(place, splash.Make(out var drops).At(0f, 0.2f));
        place.LeavingWet(drips).With<SocketAudio>(it => (it.m_AttachAudio, it.m_RolloffDistance) = (sound, PanRig.View.X / 2f))
            .With<ParticlesOnAttach>(it => (it.OnAttach, it.m_ParallaxParticles) = (ParticlesOnAttach.TriggerType.Play, drops))
            .With<ForceOnAttach>(it =>
            {
                (it.m_Socket, it.m_Targets) = (socket, [.. m_Reeds]);
                (it.m_Direction, it.m_ForceMagnitude) = (ForceUtil.ForceDirection.Right, new(0.03f, 0.05f));
            });
        return mooring;
    }
}
