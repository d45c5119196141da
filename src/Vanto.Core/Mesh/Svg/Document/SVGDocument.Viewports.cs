/*
 * Reads viewports and view boxes and fits the content of one into the other. ParseViewBox gives
 * the box together with its alignment, ParseChildrenInViewBox makes it the reference for
 * percentages while the children are read, and ApplyViewBox turns it into a transform. For a
 * symbol the last step waits until a use supplies the viewport, so one box may be fitted to
 * several sizes.
 */
using Element = VantoVectorGraphics.XmlReaderIterator.Node;

namespace VantoVectorGraphics;

internal sealed partial class SVGDocument
{
    /// <summary>
    /// Chooses the scale where the two axes differ: each its own, the smaller for both so that the
    /// whole box shows, or the larger so that the viewport is filled.
    /// </summary>
    private enum ViewBoxAspectRatio
    {
        DontPreserve = 0,
        FitLargestDim = 1,
        FitSmallestDim = 2,
    }

    // The value is the number of halves of the free space that go before the picture.
    private enum ViewBoxAlign
    {
        Min = 0,
        Mid = 1,
        Max = 2,
    }

    private static void ApplyViewBox(SceneNode sceneNode, ViewBoxInfo info, Rect viewport)
    {
        var box = info.ViewBox;
        // Guards the divisions below. A missing view box has an area of zero and ends here too,
        // which leaves the transform as it was.
        if (!HasArea(box) || !HasArea(viewport)) return;

        var fit = viewport.Size / box.Size;
        var scale = info.AspectRatio switch
        {
            ViewBoxAspectRatio.FitLargestDim => new Vector2(MathF.Min(fit.X, fit.Y)),
            ViewBoxAspectRatio.FitSmallestDim => new Vector2(MathF.Max(fit.X, fit.Y)),
            _ => fit,
        };
        // Free space is measured in the viewport: a box of 100 by 50 in 200 by 200 fits by 2 and
        // 4, is scaled by 2 and leaves 100 below, so Mid shifts it down by 50. With the larger
        // scale the space is negative and the overhang is shared out in the same way.
        var offset = (fit - scale) * box.Size * new Vector2((int)info.AlignX, (int)info.AlignY) * 0.5f;
        // The translation acts before the scale, so the offset is divided by it: the 50 above
        // becomes 25 units of the box.
        sceneNode.Transform *= Matrix2D.Scale(scale) * Matrix2D.Translate(offset / scale - box.Min);

        static bool HasArea(Rect area) => !area.Size.IsNearZero() && area.Width != 0f && area.Height != 0f;
    }

    private Rect ParseViewport(Element node, Vector2 defaultSize) =>
        new(AttribPoint(node, "x", "y"), AttribPoint(node, "width", "height", defaultSize));

    private ViewBoxInfo ParseViewBox(Element node, Rect viewport)
    {
        var text = m_Styles.Evaluate("viewBox");
        // Missing or blank text is not an error; IsEmpty tells callers that there is no box to
        // push or fit.
        if (string.IsNullOrWhiteSpace(text)) return new ViewBoxInfo(default, IsEmpty: true);
        if (SplitList(text) is not [var x, var y, var width, var height]) throw node.GetException("Invalid viewBox specification");

        // Percentages here still refer to the surrounding size, since the new box is pushed only
        // later.
        return ParseViewBoxAspectRatio(new Rect(
            AttribLengthVal(x, node, "viewBox", 0f, DimType.Width),
            AttribLengthVal(y, node, "viewBox", 0f, DimType.Height),
            AttribLengthVal(width, node, "viewBox", viewport.Width, DimType.Width),
            AttribLengthVal(height, node, "viewBox", viewport.Height, DimType.Height)));
    }

    private ViewBoxInfo ParseViewBoxAspectRatio(Rect viewBox)
    {
        // Starts from the defaults of ViewBoxInfo, centred and fully visible. Tokens may come in
        // any order, a later one overrides an earlier one of its kind, and unknown ones are
        // ignored. For xMidYMax the slices are Mid and Max.
        var (info, tokens) = (new ViewBoxInfo(viewBox), SplitList(m_Styles.Evaluate("preserveAspectRatio")));
        foreach (var token in tokens)
        {
            info = token switch
            {
                "meet" => info with { AspectRatio = ViewBoxAspectRatio.FitLargestDim },
                "slice" => info with { AspectRatio = ViewBoxAspectRatio.FitSmallestDim },
                ['x', _, _, _, 'Y', _, _, _] when Align(token[1..4]) is { } x && Align(token[5..]) is { } y =>
                    info with { AlignX = x, AlignY = y },
                _ => info,
            };
        }

        // Tested after the loop, so none wins even if meet or slice follows it.
        return tokens.Contains("none") ? info with { AspectRatio = ViewBoxAspectRatio.DontPreserve } : info;

        static ViewBoxAlign? Align(string word) =>
            word switch { "Min" => ViewBoxAlign.Min, "Mid" => ViewBoxAlign.Mid, "Max" => ViewBoxAlign.Max, _ => null };
    }

    private void ParseChildrenInViewBox(Element node, SceneNode sceneNode, ViewBoxInfo info)
    {
        // Without a box nothing is pushed, and percentages inside keep referring to the
        // surrounding size. The same test guards the Pop, which keeps the stack balanced.
        if (!info.IsEmpty) m_CurrentViewBoxSize.Push(info.ViewBox.Size);
        ParseChildren(node, sceneNode);
        if (!info.IsEmpty) m_CurrentViewBoxSize.Pop();
    }

    private readonly record struct ViewBoxInfo(
        Rect ViewBox, ViewBoxAspectRatio AspectRatio = ViewBoxAspectRatio.FitLargestDim, ViewBoxAlign AlignX = ViewBoxAlign.Mid,
        ViewBoxAlign AlignY = ViewBoxAlign.Mid, bool IsEmpty = false);
}
