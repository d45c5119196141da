using Nestwick.Force;
using Nestwick.Pieces;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The crown of the big tree, which is drawn with its room: a tap grows a ball there. Balls bounce in every room.</summary>
internal sealed class BallTree : Fixture
{
    /// <summary>The bouncer has to hear of a landing last, or the floor would give a shadow to a ball that has left it.</summary>
    public override void Connect()
    {
        // The floor plays the thud of every landing; a high bounce adds its spring.
        var (modes, boing) = (School.Modes, School.Sound("BoingSmall"));
        modes.Floor.Holding(Thing("Bouncer").With<BallBouncer>(it =>
        {
            (it.m_GroundSocket, it.m_BounceSocket) = (modes.FloorSocket, modes.AirSocket);
            (it.m_MinBounceVelocity, it.m_ChildMassDamping) = (0.09f, 0.5f);
            (it.m_DefaultAudio, it.m_MinVelocity, it.m_MaxVelocity) = (boing, 0.12f, 0.6f);
        }));
    }

    protected override void Make()
    {
        var crown = Rect.Around(default, Pixels(370f, -230f));
        var rustle = NamedEffects.Leaf with { Area = crown.Size / 2f };
        var touch = Layered("Crown").Sensing(School, out var sensor, crown).Sounding(School.Sound("PaperPickUp"))
            .Holding(rustle.Make(out var leaves).With(out ParticlesOnForce shed, it => it.m_ParallaxParticles = leaves))
            .Pushing(ForceUtil.ForceDirection.Down, 1f, shed);
        var fruit = new Popping(Rect.Around(Pixels(-30f, 30f), Pixels(220f, -50f)), Seconds: 0.35f, NamedEffects.Leaf);
        Root.Holding(touch, fruit.Make(this, sensor, out _));
    }
}
