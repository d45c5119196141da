/*
 * Builds the hub as a sketch: a wheel of petals that can be touched, a front drawing and a
 * shimmer. Make hands its caller the HubStepView once mover, wheel, camera and holder template are
 * set on it. Icon builds the template for one step's icon and is called separately. Hump is the
 * one curve behind the tap swell, the sparkles and the shimmer, so a change to it shows in the
 * three of them.
 */
using VantoKinlo.Creator.Views;
using VantoKinlo.Utils;
using VantoTouch;
using static Nestwick.Studio.RoomParts;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio;

/// <summary>The hub: a flower whose petals are the steps. Its icons come and go behind the leaves.</summary>
internal static class Sunflower
{
    /// <summary>
    /// Shared by the icons' sparkles and the shimmer, so that both take equally long to grow and
    /// shrink.
    /// </summary>
    private const float TwinkleSeconds = 0.9f;

    public static Sketch Make(Camera camera, Transform away, Transform inPlace, out HubStepView hub) => Layered("Hub").Inactive()
        .Sliding(out var mover, away, inPlace)
        .Holding(
            Wheel("Petals", camera, Shown(Dressing("HubWheel")), out var petals, wheel =>
                {
                    (wheel.m_OffsetDegrees, wheel.m_ElementOffset) = (90f, 6.25f);
                    wheel.m_AdvanceWheelOnTap = false;
                })
                .Touchable(camera, SurfacePriority, 1256f, 580f, Pixels(0f, -340f)),
            Shown(Dressing("HubFront")),
            Shimmer())
        .With(out hub, hub =>
        {
            (hub.m_WaypointMover, hub.m_WheelView) = (mover, petals);
            (hub.m_Camera, hub.ViewOptionHolderTemplate) = (camera, Holder());
        });

    /// <summary>The template of a step's icon, which swells at a tap and can sparkle.</summary>
    public static SceneObject Icon(string step) => Layered($"Icon{step}")
        .With<UniformScaleAnimator>(swell =>
        {
            (swell.m_Curve, swell.m_AnimationTime) = (Hump(), 0.2f);
            // Read with Hump, which runs 0, 1, 0: the icon begins at size 1, reaches 1.2 halfway
            // through its 0.2 seconds and ends at 1 again.
            swell.m_ScaleLimits = new(1f, 1.2f);
        })
        .Holding(
            Upright(DrawingDesk.Art.Get($"creator/Icon{step}")),
            Layered("Sparkles").With(out ParticleEmitter emitter, SetUpSparkles)
                .With<HubIconSparkles>(icon => icon.ParticleEmitter = emitter))
        .Build();

    /// <summary>
    /// Leaves 0 steeply, peaks at 1 in the middle and is back at 0 at the end, so what it scales
    /// appears from nothing and vanishes without a jump.
    /// </summary>
    private static KeyCurve Hump() => new(new(0f, 0f, 0f, 3f), new(0.5f, 1f), new(1f, 0f, -3f));

    // The wheel turns what stands at its top a quarter against the clock.
    private static Sketch Upright(Drawing drawing) => Shown(drawing.About(Pixels(0f, -70f))).Turned(-90f);

    private static SceneObject Holder() => Layered("Holder")
        .Touchable(null, IconPriority, 124f, 124f)
        .With<TouchAreaObserver>()
        .Holding(Upright(Dressing("HubHolder")), Sounds(("Tap", "Tap")))
        .Build();

    /// <summary>
    /// With a rate of 4 a second and a life of 0.9 seconds, three or four sparkles are alive at
    /// once. They have no speed, so each swells and shrinks where it was born. The angle of -90
    /// answers the wheel's quarter turn, as Upright does for drawings.
    /// </summary>
    private static void SetUpSparkles(ParticleEmitter emitter)
    {
        emitter.Loops = true;
        emitter.Recipe = new()
        {
            Name = "New",
            Rate = 4f,
            BirthArea = new(Units(170f)),
            Speed = 0f,
            Lifetime = TwinkleSeconds,
            Size = new(0.5f, 1f),
            Angle = -90f,
            Meshes = [Dressing("SparkleTomato").Mesh, Dressing("SparkleLagoon").Mesh],
            SizeOverLife = Hump(),
        };
    }

    private static Sketch Shimmer()
    {
        // Built by itself and not held by the returned sketch: it is only the template that the
        // controller receives below.
        Thing("Shimmer").Showing(Dressing("Shimmer"))
            .With(out ShimmerParticle twinkle, twinkle => (twinkle.m_ScaleCurve, twinkle.m_ScaleTime) = (Hump(), TwinkleSeconds))
            .Build();
        // Where it may twinkle comes from the "shimmer" places in the HubFront drawing, so spots
        // are added or moved there and not here.
        return Layered("Shimmer")
            .Holding(
                Thing("Pool").As(out var pool),
                Thing("Points").As(out var points)
                    .Holding(Dressing("HubFront").Places("shimmer").Select(at => Thing("Point").At(at.Position))))
            .With<ShimmerParticleController>(shimmer =>
            {
                (shimmer.m_ParticleParent, shimmer.m_PositionParent) = (pool.Transform, points.Transform);
                (shimmer.ParticleTemplates, shimmer.m_NumberOfParticles) = ([twinkle], 1);
                shimmer.m_DelayBetweenParticles = new(0.6f, 1.5f);
            });
    }
}
