using Nestwick.Seesaw;
using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoPlayset.Rigs;
using VantoPlayset.Sockets;
using VantoSignalFlow;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The seesaw: rocked by a finger, weighed down by its riders, and a catapult for whoever sits at the other end.</summary>
internal sealed class Seesaw : Fixture
{
    private const float StopAngle = 13f;

    /// <summary>It starts down on the right, where the heavy one sits: from level it would throw the light one at once.</summary>
    private const float StartAngle = -StopAngle;

    /// <summary>A little short of the stop, from which the plank has already bounced back when a frame ends.</summary>
    private const float ThudAngle = 11f;

    protected override void Make()
    {
        var plank = Art["plank"];
        var board = Rect.Around(Pixels(0f, -10f), new(plank.Bounds.Width, Pixels(110f, 0f).X));

        // The plank's weight hangs below its pivot, so that it comes level when it is empty.
        var beam = Picture(plank).Turned(StartAngle);
        Root.Holding(
            Shadow(),
            Picture(Art["base"]),
            beam
                .With<Rotatable>(it => (it.m_LocalEndPoint, it.m_Mass) = (-Vector2.UnitY, 8f))
                .With<Pendulum>(it => (it.m_Gravity, it.m_Damping) = (0.002f, 0.02f))
                .With(out MoveableDock dock)
                .With(out Grabbable hold).Handle(School, board, hold).SoundingOnGrab(hold, School.Sound("WoodKnock")));
        var stop = new Vector2(0f, -MathF.Sin(ThudAngle * Maths.RadiansPerDegree));
        foreach (var side in new[] { -1f, 1f }) Root.Holding(Stop(beam, side).At(plank.Origin + stop));
        var (knock, boing) = (School.Sound("WoodKnock"), School.Sound("BoingBig"));
        for (var index = 0; index < Layout.Places.Length; index++)
        {
            var point = plank.Origin + (PointOf(index) - plank.Origin).Rotated(StartAngle);
            Root.Holding(Seat(index, out _).At(point).Turned(StartAngle).Riding(dock, turning: 1f)
                .With<SocketAudio>(it =>
                {
                    it.m_AttachAudio = knock;
                    it.m_DetachAudio = boing;
                    it.m_RolloffDistance = 10f;
                })
                .ForRiders(School));
        }
        Root.With(out SnappingForce pushes, it => it.m_ForceClamp = 0.36f).Holding(Rigging.AfterOpening(pushes)).With<SeesawDriver>(it =>
        {
            (it.m_StopAngle, it.m_StopBounce) = (StopAngle, 0.3f);
            (it.m_DragStiffness, it.m_DragDamping) = (0.25f, 0.25f);
            (it.m_EscapeVelocity, it.m_EscapeVelocityGrabbed) = (0.08f, 0.11f);
            (it.m_EscapeDest, it.m_MoveableDocks) = (School.Modes.AirSocket, [dock]);

            // A rising seat moves inwards. Its rider flies outwards, or he would land before the seesaw and hide it.
            it.m_EscapeXVelocity = -0.8f;
            it.m_EscapeYVelocity = 1.5f;
            it.m_RandomVelocityMultiplier = 0.15f;
        }).With<RestorableSeesaw>();
    }

    // It thuds when a point of the plank, one unit out from the pivot, comes down below it.
    private Sketch Stop(Sketch plank, float side)
    {
        plank.Holding(Thing("End").At(side, 0f).With(out TransformProvider end, it => it.m_Transform = it.Object.Transform));
        return Thing("Stop").With(out TransformProvider stop, it => it.m_Transform = it.Object.Transform)
            .With(out TransformPositionComparer isDown, it =>
            {
                (it.m_TransformProvider, it.m_ReferenceTransformProvider) = (end, stop);
                (it.m_Axis, it.m_Comparison) = (TransformPositionComparer.Axes.Y, TransformPositionComparer.Comparisons.LessThan);
            })
            .SoundingWhen(isDown, School.Sound("SeesawThud"));
    }
}
