using VantoCore.Depth;

namespace Nestwick.Studio;

/// <summary>The small things that the school is put together from.</summary>
internal static class SchoolParts
{
    /// <summary>Begins an object that has a depth of its own. It only gets one if its parent is a layer too.</summary>
    public static Sketch Layered(string name) => Thing(name).With<Layer>();

    /// <summary>A point as the drawings and the layout measure it, with y downwards, in scene units.</summary>
    public static Vector2 Pixels(float x, float y) => SchoolLayout.Scene(x, y);

    /// <summary>A layer that shows a drawing where it was drawn.</summary>
    public static Sketch Picture(Drawing drawing, string? name = null) => Layered(name ?? drawing.Name).At(drawing.Origin).Showing(drawing);

    /// <summary>An object that stands for a clip.</summary>
    public static Sketch Speaker(string clip, out SceneObject audio, bool loops = false) =>
        Thing(clip).As(out audio).With<SoundSource>(source => (source.Clip, source.Loop) = (SoundDesk.Clip(clip), loops));
}
