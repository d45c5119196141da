using Nestwick.Force;
using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoPlayset.Spots.Vehicles;
using VantoTouch;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio;

/// <summary>The parts that car, train and plane have in common.</summary>
internal static class Vehicles
{
    /// <summary>How far up or down a finger pulls a driver to take it out; sideways it drags the vehicle.</summary>
    private const float PluckDistance = 0.7f;

    private const float Gravity = 0.012f;
    private const float Stiffness = 0.45f;

    /// <summary>A wheel on its hub, which stands as high as the wheel's radius.</summary>
    public static Sketch Wheel(Drawing drawing, out Rotatable wheel) =>
        Picture(drawing).With(out wheel, it => it.m_LocalEndPoint = new(0f, drawing.Origin.Y));

    /// <summary>The part of a vehicle that rides on springs: it ducks at a touch, and starts as low as its first load holds it.</summary>
    public static Sketch Sprung(out VehicleSuspension springs, float load = 0f) => Layered("Sprung")
        .At(0f, -load * Gravity / Stiffness)
        .With(out springs, it =>
        {
            (it.m_Mass, it.m_Gravity) = (5f, Gravity);
            (it.m_Stiffness, it.m_Damping) = (Stiffness, 0.12f);
            it.m_LowerLimit = -0.22f;
        });

    /// <summary>Two points for the view to follow: by the middle alone, half a vehicle would be gone before it moves.</summary>
    public static Sketch Ends(float left, float right, out Moveable[] ends)
    {
        var sketch = Thing("Ends").Holding(
            Thing("Left").At(Pixels(left, 0f)).With(out Moveable first),
            Thing("Right").At(Pixels(right, 0f)).With(out Moveable last));
        ends = [first, last];
        return sketch;
    }

    /// <summary>A rectangle by which a vehicle is dragged, and which answers each touch with a sound and a push downwards.</summary>
    /// <remarks>Put it before the seat, or a finger on the vehicle's side gets the hidden half of the passenger.</remarks>
    public static Sketch Grip(Site school, Rect area, Grabbable hold, string sound, float force, params Component[] pushed) =>
        Layered("Grip").Handle(school, area, hold)
            .Holding(Layered("Touch").Sensing(school, out _, area).Answering(school, sound, force, pushed));

    /// <summary>The same in the outline of a drawing, for what rises above that rectangle, beside the passenger.</summary>
    /// <remarks>Put it right after its picture, so that it is as far in front as that.</remarks>
    public static Sketch Grip(Site school, Drawing shape, Grabbable hold, string sound, float force, params Component[] pushed) =>
        Layered("Grip").Handle<ColliderTouchArea>(school, shape.Bounds, hold)
            .Holding(Layered("Touch").Outlined(shape.Mesh).Sensing(school, out _).Answering(school, sound, force, pushed));

    private static Sketch Answering(this Sketch touch, Site school, string sound, float force, Component[] pushed) =>
        touch.Sounding(school.Sound(sound)).Pushing(ForceUtil.ForceDirection.Down, force, pushed);

    /// <summary>Makes a place a seat that one sits down in, so deep that the legs are not seen.</summary>
    public static Sketch Cockpit(this Sketch seat, Site school) =>
        seat.ForRiders(school).With<LockAttachedLegs>(it => it.m_HideLegsToo = true);

    /// <summary>Lets a finger drag the vehicle by whoever is in a seat.</summary>
    public static Sketch Steering(this Sketch seat) => seat
        .Then(item => item.Get<DetachOnGrab>()!.Enabled = false)
        .With<DetachOnPluck>(it =>
        {
            it.IsDirectional = true;
            (it.Direction, it.Distance) = (90f, PluckDistance);
        });

    /// <summary>Lets a body be heard, louder and higher as it goes faster up to a speed.</summary>
    public static Sketch Humming(this Sketch part, Moveable body, string loop, float fullSpeed) => part
        .Holding(Speaker(loop, out var audio, loops: true))
        .With<MotionControlledAudio>(it =>
        {
            (it.m_Audio, it.m_Moveable) = (audio, body);
            (it.m_MinSpeed, it.m_MaxSpeed) = (fullSpeed / 40f, fullSpeed);
            (it.m_MinPitch, it.m_MaxPitch) = (0.8f, 1.3f);
            it.m_VolumeFalloffDistance = PanRig.View.X / 2f;
        });
}
