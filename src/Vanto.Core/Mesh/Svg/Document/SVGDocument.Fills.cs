/*
 * Gives shapes their final paint and places gradients on them. AdjustFills walks the finished
 * scene, swaps placeholders listed in m_PostponedFills for the paint their reference names, and
 * then has the fill transforms worked out. AdjustGradientFill builds those with ToGradientSpace,
 * which measures coordinates against the size that MeasuredAgainst is given. A gradient must have
 * its entry in m_GradientExInfo by then, and a node that uses one in user space its entry in
 * m_NodeGlobalSceneState, or the lookup throws.
 */
namespace VantoVectorGraphics;

internal sealed partial class SVGDocument
{
    private readonly SVGPostponedFills m_PostponedFills = [];
    private readonly HashSet<GradientFill> m_FocusedGradients = [];

    /// <summary>
    /// The shape needs at least one contour: Aggregate has no seed and throws on an empty sequence.
    /// </summary>
    private static Rect BoundsOf(Shape shape) =>
        shape.Contours.Select(contour => VectorUtils.Bounds(contour.Segments)).Aggregate((all, next) => all.Including(next));

    // Runs when the whole document is read, so that every paint is known.
    private void AdjustFills(SceneNode root)
    {
        foreach (var node in VectorUtils.SceneNodes(root).ToList())
        {
            if (node.Shapes is not [var shape]) continue;

            // This swap comes first because the tests below look at the paint it puts in. A
            // reference that leads to no paint leaves the placeholder where it is.
            if (shape.Fill is { } placeholder && m_PostponedFills.TryGetValue(placeholder, out var reference)
                && SVGAttribParser.ParseRelativeRef(reference, m_SvgObjects) is IFill paint)
            {
                shape.Fill = PaintWith(paint, placeholder.Opacity, placeholder.Mode);
            }

            if (shape.Fill is GradientFill fill) shape.FillTransform = AdjustGradientFill(node, fill, shape);
            if (shape.PathProps.Stroke is { Fill: GradientFill line } stroke) stroke.FillTransform = AdjustGradientFill(node, line, shape);
            if (shape.Fill is PatternFill tiles) AdjustPatternFill(node, tiles, shape);
        }
    }

    // A paint is shared by all who name it, so one who wants another opacity or rule gets a copy.
    private IFill PaintWith(IFill paint, float opacity, FillMode mode)
    {
        if (paint.Opacity == opacity && paint.Mode == mode) return paint;
        var copy = CloneFill(paint);
        (copy.Opacity, copy.Mode) = (opacity, mode);
        return copy;
    }

    /// <summary>
    /// Pattern and texture are shared with the copy. A new kind of fill needs its own case, as the
    /// last one casts to SolidFill and would throw.
    /// </summary>
    private IFill CloneFill(IFill original)
    {
        IFill copy = original switch
        {
            GradientFill gradient => CloneGradientFill(gradient),
            PatternFill tiles => new PatternFill { Pattern = tiles.Pattern, Rect = tiles.Rect },
            TextureFill picture => new TextureFill { Texture = picture.Texture, Addressing = picture.Addressing },
            _ => new SolidFill { Color = ((SolidFill)original).Color },
        };
        (copy.Opacity, copy.Mode) = (original.Opacity, original.Mode);
        // A copied placeholder keeps its reference, or AdjustFills couldn't resolve it later.
        if (m_PostponedFills.TryGetValue(original, out var reference)) m_PostponedFills[copy] = reference;
        return copy;
    }

    // The result takes a point, given as shares of the shape's bounds, to its place in the gradient.
    private Matrix2D AdjustGradientFill(SceneNode node, GradientFill fill, Shape shape)
    {
        var data = m_GradientExInfo[fill];
        return MeasuredAgainst(data.SceneRelative ? m_NodeGlobalSceneState[node].ContainerSize : Vector2.One, () =>
        {
            var toGradient = ToGradientSpace(data, out var focus) * data.FillTransform.Inverse();
            // The focus is kept on the fill, which several shapes may share, so the first use sets
            // it.
            if (fill.Type == GradientFillType.Radial && m_FocusedGradients.Add(fill)) fill.RadialFocus = focus;
            // The right factor applies first. With bounds from x = 10 to 110 and a line from 10 to
            // 60, the share 0.5 becomes 60 and then 1, the line's end.
            return data.SceneRelative ? toGradient * Matrix2D.Spanning(VectorUtils.GradientBounds(shape)) : toGradient;
        });
    }

    // A line runs from 0 to 1 along x there, and a circle fills the unit square. Without length or radius, all lies at the last stop.
    private Matrix2D ToGradientSpace(GradientExData data, out Vector2 focus)
    {
        var size = new Vector2(ReferenceLength(DimType.Width), ReferenceLength(DimType.Height));
        focus = Vector2.Zero;
        switch (data)
        {
            case LinearGradientExData line:
                var start = new Vector2(X(line.X1, "x1", 0f), Y(line.Y1, "y1", 0f));
                var run = new Vector2(X(line.X2, "x2", size.X), Y(line.Y2, "y2", 0f)) - start;
                if (run.IsNearZero()) break;
                // The matrix takes (0, 0) to the start and (1, 0) to the end, and its inverse
                // leads back. The second axis is perpendicular to the line, which keeps the matrix
                // invertible.
                return new Matrix2D(run, VectorUtils.LeftOf(run), start).Inverse();

            case RadialGradientExData circle:
                var center = new Vector2(X(circle.Cx, "cx", size.X / 2f), Y(circle.Cy, "cy", size.Y / 2f));
                var offset = new Vector2(X(circle.Fx, "fx", center.X), Y(circle.Fy, "fy", center.Y)) - center;
                var radius = AttribLengthVal(circle.R, data.Node, "r", ReferenceLength(DimType.Length) / 2f, DimType.Length);
                if (radius < VectorUtils.Epsilon) break;
                // The focus is counted in radii and kept just inside the circle: at radius 40 an
                // offset of 30 stays 0.75, while 50 gives 1.25 and is pulled back to just under 1.
                focus = offset / radius;
                if (focus.LengthSquared() > 1f - VectorUtils.Epsilon) focus = focus.Normalized() * (1f - VectorUtils.Epsilon);
                return Matrix2D.Spanning(Rect.Around(center, new Vector2(2f * radius))).Inverse();
        }

        // Both axes are zero, so every point lands on (1, 0.5): the end of a line, and also the
        // rim of a circle around (0.5, 0.5).
        return new Matrix2D(Vector2.Zero, Vector2.Zero, new Vector2(1f, 0.5f));

        float X(string? text, string name, float fallback) => AttribLengthVal(text, data.Node, name, fallback, DimType.Width);

        float Y(string? text, string name, float fallback) => AttribLengthVal(text, data.Node, name, fallback, DimType.Height);
    }
}
