/*
 * Turns an image element into a rectangle of the texture's pixel size, filled with that texture,
 * which the node's transform then fits into the element's viewport.
 */
using Element = VantoVectorGraphics.XmlReaderIterator.Node;

namespace VantoVectorGraphics;

internal sealed partial class SVGDocument
{
    private readonly SVGImageLoader m_Images = new(SVGLimits.DownloadTime);

    private void image(Element node, SceneNode sceneNode)
    {
        if (node["xlink:href"] is { } reference && m_Images.Load(reference) is { } texture)
        {
            ParseIdentity(node, sceneNode);
            var (viewport, pixels) = (ParseViewport(node, m_CurrentContainerSize.Peek()), new Rect(0f, 0f, texture.Width, texture.Height));
            sceneNode.Transform = SVGAttribParser.ParseTransform(node) * Matrix2D.Translate(viewport.Min);
            ApplyViewBox(sceneNode, ParseViewBoxAspectRatio(pixels), viewport);

            var shape = new Shape { Fill = new TextureFill { Texture = texture, Addressing = AddressMode.Clamp } };
            VectorUtils.MakeRectangleShape(shape, pixels);
            sceneNode.Shapes = [shape];
            ParseClipAndMask(node, sceneNode);
        }

        // These two run even when no texture was loaded, so references to the image still find a
        // node, though one without shapes.
        ResolveWaitingReferences(node, sceneNode);
        AddToSVGDictionaryIfPossible(node, sceneNode);
    }
}
