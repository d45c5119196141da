using Nestwick.Force;
using VantoPlayset.Core;
using VantoPlayset.Rigs;

namespace Nestwick.Studio;

/// <summary>The plain way in which a fixture answers a finger. The finger is only sensed, so it can still pan the view.</summary>
internal static class TouchAnswer
{
    private const float SmallestTarget = 124f / DrawingDesk.UnitsPerSceneUnit;

    /// <summary>Lets a part that stands on its origin duck when it is pushed, and spring back.</summary>
    public static StretchSpring Springy(Sketch part, float height)
    {
        part.With<Stretchable>(body => body.m_UnstretchedSize = height).With<RigDriver>().With<PartDriver>()
            .With(out StretchSpring spring, it =>
            {
                it.m_Stiffness = 0.22f;
                it.m_Damping = 0.2f;
                it.m_StretchLimit = 0.14f * height;
            });
        return spring;
    }

    /// <summary>Makes a sensor in the outline of a drawing, or around it if it is too small for a finger.</summary>
    public static Sketch Sensor(Site school, Drawing shape, out PassiveTouchSensor sensor)
    {
        var (touch, bounds) = (Thing("Touch").At(shape.Origin), shape.Bounds);
        return MathF.Min(bounds.Width, bounds.Height) >= SmallestTarget
            ? touch.With<PolygonShape>(hull => hull.Points = Outline.Hull(shape)).Sensing(school, out sensor)
            : touch.Sensing(school, out sensor, Rect.Around(bounds.Center, Vector2.Max(bounds.Size, new(SmallestTarget))));
    }

    /// <summary>Lets each finger on a sensor's object play a sound, and push down on springs and effects.</summary>
    public static Sketch Answering(this Sketch touch, SceneObject sound, params Component[] targets) => touch.Sounding(sound)
        .With(out InputTimeGateOnForce gate, it =>
        {
            it.m_ForceClamp = 1f;
            it.m_InputCoolDown = 0.05f;
            it.m_Targets = [.. targets];
        })
        .Pushing(ForceUtil.ForceDirection.Down, 0.1f, gate);
}
