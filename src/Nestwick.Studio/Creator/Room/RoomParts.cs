using VantoAudio;
using VantoKinlo.Creator.Views.Controls;
using VantoKinlo.UI;
using VantoPlayset.Core;
using VantoTouch;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio;

/// <summary>The small things that the dressing room is put together from. Sizes are in the pixels of the drawings.</summary>
internal static class RoomParts
{
    /// <summary>Who gets a finger first. Icons and tiles pass it on to what they lie on.</summary>
    public const int SurfacePriority = 10, FriendPriority = 20, IconPriority = 30, ButtonPriority = 9000;

    // Enough for a child who drums on the tiles.
    private const int Channels = 8;

    public static Drawing Dressing(string name) => DrawingDesk.Art.Get($"dressing/{name}");

    public static float Units(float pixels) => pixels / DrawingDesk.UnitsPerSceneUnit;

    /// <summary>A layer that shows a drawing about its own origin.</summary>
    public static Sketch Shown(Drawing drawing) => Layered(drawing.Name).Showing(drawing);

    /// <summary>Draws the object before or after all others, whatever its depth.</summary>
    public static Sketch Sorted(this Sketch sketch, int order) => sketch.Now(item => item.Get<MeshRenderer>()!.SortingOrder = order);

    /// <summary>Draws the object only where the stencil bits that it reads match, and sets those that it writes.</summary>
    public static Sketch Stencilled(this Sketch sketch, int reference, int read, int write) => sketch.Now(item =>
    {
        var material = item.Get<MeshRenderer>()!.SharedMaterial = new(Shader.VertexColor) { Name = $"Stencil {reference} {read} {write}" };
        material.Properties.SetInt(ShaderProperty.StencilReference, reference);
        material.Properties.SetInt(ShaderProperty.StencilReadMask, read);
        material.Properties.SetInt(ShaderProperty.StencilWriteMask, write);
    });

    /// <summary>Lets a rectangle take fingers. In a template the camera is left to whoever places the copy.</summary>
    public static Sketch Touchable(this Sketch sketch, Camera? camera, int priority, float width, float height, Vector2 middle = default) =>
        sketch.With<TouchArea>(area =>
        {
            area.m_Camera = camera;
            area.m_Priority = priority;
            area.m_PassTouchesThrough = priority == IconPriority;
            area.UseRendererBounds = false;
            area.Center = middle;
            area.Extents = new Vector2(Units(width), Units(height)) / 2f;
        });

    /// <summary>Lets the object slide between fixed places, and stands it at the first.</summary>
    public static Sketch Sliding(this Sketch sketch, out WaypointMover mover, params Transform[] waypoints) => sketch
        .At(waypoints[0].LocalXY)
        .With(out Moveable body)
        .With(out mover, mover =>
        {
            mover.m_Moveable = body;
            mover.m_WaypointTransforms = waypoints;
            mover.m_Spring = 0.1f;
            mover.m_Damping = 0.4f;
        });

    /// <summary>A set of sounds: the name that a control asks for, and the clip that answers.</summary>
    public static Sketch Sounds(params (string Name, string Clip)[] sounds) => Thing("Sounds").With<AudioSet>().Holding(
        sounds.Select(sound => Thing(sound.Name).With<AudioSetElement>(element =>
            (element.AudioClip, element.MaxChannels) = (SoundDesk.Clip(sound.Clip), Channels))));

    /// <summary>A wheel's parts that do not turn: its signal, its tick, and what runs it.</summary>
    public static Sketch Wheel(string name, Camera camera, Sketch turning, out WheelView wheel, Action<WheelView> setUp) => Layered(name)
        .With<WheelController>(controller => controller.m_Camera = camera)
        .With(out Signal signal)
        .With(out wheel, wheel =>
        {
            (wheel.m_ContentTransform, wheel.m_Signal) = (turning.Object.Transform, signal);
            wheel.m_DetentCount = 16;
            setUp(wheel);
        })
        .With<TouchAreaObserver>()
        .Holding(Sounds((WheelView.WheelTickAudio, WheelView.WheelTickAudio)), turning);

    /// <summary>A button that pops up, and needs a tap.</summary>
    public static Sketch Button(string drawing, string tapClip, Camera camera, out BouncyScalingButton button) => Shown(Dressing(drawing))
        .With<Scaleable>()
        .With<ScaleSpring>(spring => (spring.m_Stiffness, spring.m_Damping) = (0.12f, 0.3f))
        .Touchable(camera, ButtonPriority, 132f, 132f)
        .With<TouchAreaObserver>()
        .With(out button, button => (button.m_RequireTap, button.m_BounceStrength) = (true, 0.12f))
        .Holding(Sounds((BouncyScalingButton.ButtonShowAudio, "Show"), (BouncyScalingButton.ButtonTapAudio, tapClip)));
}
