using VantoPlayset.Core;
using VantoPlayset.Rigs;

namespace Nestwick.Studio;

/// <summary>The object of a piece that is drawn, or holds all that is, and leans and squashes about the foot.</summary>
internal sealed class Trunk
{
    /// <summary>Its place in the rig's order: after the mind and the walk, before the limbs.</summary>
    public const int Priority = 8;

    public Trunk(Sketch body, PieceKind kind, Springiness lean)
    {
        Sketch = body.With(out PartDriver driver, it => it.DriverPriority = Priority);
        lean.Weighing(kind.Mass).Swing(body, new(0f, kind.Height / 2f), out var swing);
        Feel.SquashOf(kind).Squash(body, kind.Height, out var squash);
        Driver = driver;
        Lean = swing;
        Squash = squash;
    }

    public Sketch Sketch { get; }

    public PartDriver Driver { get; }

    public RotationSpring Lean { get; }

    public StretchSpring Squash { get; }
}
