using System.IO;
using VantoVectorGraphics;

namespace Tests.Svg;

/// <summary>A test that reads small documents, 200 by 100 at 90 dots an inch unless it says otherwise.</summary>
public abstract class SvgTest : GameTest
{
    protected static SVGParser.SceneInfo Import(
        string body, string root = "width='200' height='100'", ViewportOptions options = ViewportOptions.DontPreserve,
        float pixelsPerUnit = 1f) =>
        SVGParser.ImportSVG(
            new StringReader($"<svg xmlns:xlink='http://www.w3.org/1999/xlink' {root}>{body}</svg>"), options, 90f, pixelsPerUnit);

    /// <summary>The shapes that would be drawn, in order.</summary>
    protected static List<Shape> ShapesOf(string body) => ShapesOf(Import(body));

    protected static List<Shape> ShapesOf(SVGParser.SceneInfo info) =>
        [.. VectorUtils.SceneNodes(RootOf(info)).SelectMany(node => node.Shapes ?? [])];

    protected static Shape ShapeOf(string body) => Assert.Single(ShapesOf(body));

    protected static SceneNode RootOf(SVGParser.SceneInfo info) => Assert.IsType<SceneNode>(info.Scene.Root);

    /// <summary>A solid paint as RRGGBBAA, or "none".</summary>
    protected static string Hex(IFill? paint) => paint is null ? "none" : Assert.IsType<SolidFill>(paint).Color.ToHex();

    /// <summary>The bounds of all shapes, as "x y width height".</summary>
    protected static string BoundsOf(SVGParser.SceneInfo info) =>
        VectorUtils.SceneNodeBounds(RootOf(info)) is var bounds ? Text(bounds.X, bounds.Y, bounds.Width, bounds.Height) : "";

    /// <summary>Numbers to two places, so that a table can say what it expects in one text.</summary>
    protected static string Text(params IEnumerable<float> numbers) =>
        string.Join(' ', numbers.Select(number => FormattableString.Invariant($"{MathF.Round(number, 2) + 0f}")));

    protected static List<VectorUtils.Geometry> Tessellate(SVGParser.SceneInfo info) => VectorUtils.TessellateScene(
        info.Scene,
        new() { StepDistance = float.MaxValue, MaxCordDeviation = 0.25f, MaxTanAngleDeviation = 0.1f, SamplingStepSize = 0.05f },
        info.NodeOpacity);
}
