using VantoPlayset.Bezier;
using VantoPlayset.Rigs;
using VantoPlayset.Sockets;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The slide: what is let go over the chute rides down it and flies off its end. The deck is a plain seat.</summary>
internal sealed class Slide : Fixture
{
    /// <summary>With this, a ride from the top takes as long as its whistle.</summary>
    private const float Acceleration = 5f;

    protected override void Make()
    {
        var (whistle, swoosh) = (School.Sound("SlideWhee"), School.Sound("Swoosh"));
        var entry = Carrier("Entry", takesDrops: true).ForRiders(School).With<BezierAnchor>();
        var moving = Carrier("Moving", takesDrops: false);
        var chute = Layered("Chute").At(Pixels(0f, -20f))
            .Holding(Thing("Templates").Holding(entry, moving))
            .With(out BezierRenderer curve, it =>
            {
                it.m_UpdateMode = BezierRenderer.UpdateMode.Manual;
                it.StartPoint!.LocalXY = Pixels(-60f, -264f);
                it.StartControl!.LocalXY = Pixels(117f, -228f);
                it.EndControl!.LocalXY = Pixels(39f, -48f);
                it.EndPoint!.LocalXY = Pixels(214f, -37f);
            })
            .With<BezierDock>(it => it.m_BezierRenderer = curve)
            .With<SocketSlide>(it =>
            {
                (it.m_SlidePath, it.Acceleration) = (curve, Acceleration);
                (it.SlideSocketTemplate, it.MovingSocketTemplate) = (entry.Object, moving.Object);
                (it.Density, it.SocketPathLength) = (6f, 0.7f);
                (it.LeftSlideSocket, it.RandomVelocityMultiplier) = (School.Modes.AirSocket, 0.3f);
                (it.FinishXVelocity, it.FinishYVelocity) = (0.19f, 0.45f);
                (it.SlideEnterSound, it.SlideExitSound) = (whistle, swoosh);
            });

        Root.Holding(Shadow(), Picture(Art), Places(), chute);
        AnswerTouch("MetalKnock", gives: false);
    }

    // A rider is gone from under the finger before a tap would be over, so it comes off at once.
    private Sketch Carrier(string name, bool takesDrops) => School.Toys
        .Place(name, Fit.Any, Hold.Seat, out _, takesDrops, isSilent: !takesDrops).Inactive()
        .Then(item => item.Get<DetachOnGrab>()!.m_Mode = DetachOnGrab.DetachMode.Immediate);
}
