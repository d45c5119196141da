using VantoPlayset.Panning;

namespace VantoPlayset.Stagings;

/// <summary>How the view glides to a target along either axis: pushed at first, then left to the pan's damping.</summary>
internal static class Glide
{
    /// <summary>The velocity that the damping uses up exactly at the target; none if it leaves nothing to coast with.</summary>
    public static Vector2 RunOutVelocity(PanController? pan, Vector2 target) =>
        pan is { Damper.Damping: < 1f and var damping, Dragger: { } dragger, ParallaxTransform.Projector: { } view }
            ? damping * (view.ParallaxPosition - target) * dragger.MotionScale / (1f - damping)
            : default;

    /// <summary>Pushes the content unless a finger holds it or it is fast enough along an axis, and tells whether it did.</summary>
    public static bool Push(PanController? pan, Vector2 target, Vector2 axis, Vector2 force)
    {
        if (pan is not { Dragger.IsGrabbed: false, Moveable: { } content }) return false;
        if (MathF.Abs(Vector2.Dot(content.Velocity, axis)) >= MathF.Abs(Vector2.Dot(RunOutVelocity(pan, target), axis))) return false;
        content.Velocity += force;
        return true;
    }
}
