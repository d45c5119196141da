using Nestwick.Seesaw;
using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoPlayset.Rigs;
using VantoPlayset.Sockets;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The seesaw: rocked by a finger, weighed down by its riders, and a catapult for whoever sits at the other end.</summary>
internal sealed class Seesaw : Fixture
{
    private const float StopAngle = 13f;

    /// <summary>It starts down on the right, where the heavy one sits: from level it would throw the light one at once.</summary>
    private const float StartAngle = -StopAngle;

    protected override void Make()
    {
        var plank = Art["plank"];
        var board = Rect.Around(Pixels(0f, -10f), new(plank.Bounds.Width, Pixels(110f, 0f).X));

        // The plank's weight hangs below its pivot, so that it comes level when it is empty.
        Root.Holding(
            Shadow(),
            Picture(Art["base"]),
            Picture(plank).Turned(StartAngle)
                .With<Rotatable>(it => (it.m_LocalEndPoint, it.m_Mass) = (-Vector2.UnitY, 8f))
                .With<Pendulum>(it => (it.m_Gravity, it.m_Damping) = (0.002f, 0.02f))
                .With(out MoveableDock dock)
                .With(out Grabbable hold).Handle(School, board, hold).SoundingOnGrab(hold, School.Sound("SeesawThud")));
        var (thud, boing) = (School.Sound("SeesawThud"), School.Sound("BoingBig"));
        for (var index = 0; index < Layout.Places.Length; index++)
        {
            var point = plank.Origin + (PointOf(index) - plank.Origin).Rotated(StartAngle);
            Root.Holding(Seat(index, out _).At(point).Turned(StartAngle).Riding(dock, turning: 1f)
                .With<SocketAudio>(it => (it.m_AttachAudio, it.m_DetachAudio, it.m_RolloffDistance) = (thud, boing, 10f))
                .ForRiders(School));
        }
        Root.With(out SnappingForce pushes, it => it.m_ForceClamp = 0.36f).Holding(Rigging.AfterOpening(pushes)).With<SeesawDriver>(it =>
        {
            (it.m_StopAngle, it.m_StopBounce) = (StopAngle, 0.3f);
            (it.m_DragStiffness, it.m_DragDamping) = (0.25f, 0.25f);
            (it.m_EscapeVelocity, it.m_EscapeVelocityGrabbed) = (0.08f, 0.11f);
            (it.m_EscapeXVelocity, it.m_EscapeYVelocity, it.m_RandomVelocityMultiplier) = (1.5f, 1.5f, 0.15f);
            (it.m_EscapeDest, it.m_MoveableDocks) = (School.Modes.AirSocket, [dock]);
        });
    }
}
