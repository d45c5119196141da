using System.IO;

namespace VantoVectorGraphics;

/// <summary>Reads SVG text into a vector scene.</summary>
public static class SVGParser
{
    /// <summary>Reads a document, cut to its viewport or in its own coordinates; a dpi of 0 means the screen's.</summary>
    public static SceneInfo ImportSVG(
        TextReader textReader, float dpi = 0f, float pixelsPerUnit = 1f, int windowWidth = 0, int windowHeight = 0,
        bool clipViewport = false) =>
        ImportSVG(
            textReader, clipViewport ? ViewportOptions.PreserveViewport : ViewportOptions.DontPreserve, dpi, pixelsPerUnit,
            windowWidth, windowHeight);

    /// <summary>Reads a document; a dpi of 0 means the screen's, and the window is what the root's percentages refer to.</summary>
    /// <exception cref="SVGFormatException">The document cannot be drawn; the message says where and why.</exception>
    /// <exception cref="System.Xml.XmlException">The text is not XML.</exception>
    public static SceneInfo ImportSVG(
        TextReader textReader, ViewportOptions viewportOptions, float dpi = 0f, float pixelsPerUnit = 1f, int windowWidth = 0,
        int windowHeight = 0)
    {
        using var reader = XmlReaderIterator.Open(textReader);
        var scene = new Scene();
        var applyRootViewBox = viewportOptions is ViewportOptions.PreserveViewport or ViewportOptions.OnlyApplyRootViewBox;
        var document = new SVGDocument(reader, dpi == 0f ? Display.Dpi : dpi, scene, windowWidth, windowHeight, applyRootViewBox);
        document.Import();

        var (viewport, scale) = (document.sceneViewport, 1f / pixelsPerUnit);
        if (scene.Root is { } root)
        {
            if (scale != 1f) root.Transform = Matrix2D.Scale(new Vector2(scale)) * root.Transform;

            // The viewport is scaled like the drawing, or it would cut in the wrong place.
            if (viewportOptions == ViewportOptions.PreserveViewport)
                scene.Root = CutTo(new Rect(viewport.Min * scale, viewport.Size * scale), root);
        }

        return new SceneInfo(scene, viewport, document.NodeOpacities, document.NodeIDs);
    }

    private static SceneNode CutTo(Rect viewport, SceneNode root)
    {
        var bounds = VectorUtils.SceneNodeBounds(root);
        if (viewport.Contains(bounds.Min) && viewport.Contains(bounds.Max)) return root;
        return new SceneNode { Children = [root], Clipper = SVGDocument.RectangleNode(viewport) };
    }

    /// <summary>What an import gives.</summary>
    /// <param name="Scene">The drawing.</param>
    /// <param name="SceneViewport">The root's viewport, in the document's pixels.</param>
    /// <param name="NodeOpacity">The opacities other than 1, to be handed to the tessellator.</param>
    /// <param name="NodeIDs">The nodes by their elements' ids.</param>
    public readonly record struct SceneInfo(
        Scene Scene, Rect SceneViewport, Dictionary<SceneNode, float> NodeOpacity, Dictionary<string, SceneNode> NodeIDs);
}
