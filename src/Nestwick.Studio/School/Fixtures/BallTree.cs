using Nestwick.Force;
using Nestwick.Pieces;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The crown of the big tree, which is drawn with its room: a tap grows a ball there. Balls bounce in every room.</summary>
internal sealed class BallTree : Fixture
{
    /// <summary>In pixels: too small to be taken for toys.</summary>
    private const float BudSize = 44f;

    /// <summary>Unripe balls, which tell this tree from those that are only scenery.</summary>
    private static readonly (string Kind, float X, float Y)[] s_Buds =
        [("BallSoccer", -95f, -5f), ("BallBasketball", 10f, -55f), ("BallBaseball", 125f, 30f)];

    /// <summary>The bouncer has to hear of a landing last, or the floor would give a shadow to a ball that has left it.</summary>
    public override void Connect()
    {
        // The floor plays the thud of every landing; a high bounce adds its spring.
        var (modes, boing) = (School.Modes, School.Sound("BoingSmall"));
        modes.Floor.Holding(Thing("Bouncer").With<BallBouncer>(it =>
        {
            (it.m_GroundSocket, it.m_BounceSocket) = (modes.FloorSocket, modes.AirSocket);
            (it.m_MinBounceVelocity, it.m_ChildMassDamping) = (0.09f, 0.5f);
            it.m_DefaultAudio = boing;
            it.m_MinVelocity = 0.12f;
            it.m_MaxVelocity = 0.6f;
        }));
    }

    protected override void Make()
    {
        var crown = Rect.Around(default, Pixels(370f, -230f));
        var rustle = NamedEffects.Leaf with { Area = crown.Size / 2f };
        var touch = Layered("Crown").Sensing(School, out var sensor, crown).Sounding(School.Sound("PaperPickUp"))
            .Holding(rustle.Make(out var leaves).With(out ParticlesOnForce shed, it => it.m_ParallaxParticles = leaves))
            .Pushing(ForceUtil.ForceDirection.Down, 1f, shed);
        var fruit = new Popping(Rect.Around(Pixels(50f, 30f), Pixels(140f, -50f)), Seconds: 0.35f, NamedEffects.Leaf);
        Root.Holding(s_Buds.Select(bud => Bud(bud.Kind, touch).At(Pixels(bud.X, bud.Y)))).Holding(touch, fruit.Make(this, sensor, out _));
    }

    private static Sketch Bud(string kind, Sketch touch)
    {
        var ball = DrawingDesk.Art.Get($"pieces/{kind}");
        var look = Picture(ball, "Ball");
        touch.Pushing(ForceUtil.ForceDirection.Down, 0.15f, TouchAnswer.Springy(look, ball.Bounds.YMax));
        return Layered("Bud").Scaled(BudSize / DrawingDesk.UnitsPerSceneUnit / ball.Bounds.Height).Holding(look);
    }
}
