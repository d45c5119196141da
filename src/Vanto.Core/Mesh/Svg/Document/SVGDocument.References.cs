/*
 * Resolves use elements by hanging a copy of the referenced node under the node of the user. A
 * target that is already known is copied at once; otherwise the reference waits in
 * m_PostponedSymbolData until ResolveWaitingReferences is called for the element with that id.
 * Copies are needed because the paint depends on the styles at the place of use, which
 * CloneSceneNode replays by pushing the saved layers in order. Counters of copied nodes and curves
 * stop references that multiply one another.
 */
using Element = VantoVectorGraphics.XmlReaderIterator.Node;

namespace VantoVectorGraphics;

internal sealed partial class SVGDocument
{
    /// <summary>
    /// A node listed here is a symbol; its view box is fitted to the viewport of each user when the
    /// reference is resolved.
    /// </summary>
    private readonly Dictionary<SceneNode, ViewBoxInfo> m_SymbolViewBoxes = [];
    private readonly WaitingList<NodeReferenceData> m_PostponedSymbolData = new();
    /// <summary>
    /// Shared with LayTiles, so copies and pattern tiles draw on one allowance for the whole
    /// document.
    /// </summary>
    private int m_CopiedNodes;

    private void use(Element node, SceneNode sceneNode)
    {
        ParseID(node, sceneNode);
        ParseOpacity(sceneNode);
        var reference = new NodeReferenceData(sceneNode, ParseViewport(node, Vector2.Zero), node.Id);
        // The translation acts first and the element's own transform after it: with x 10, y 5 and
        // a scale of 2, the content's origin lands at 20, 10.
        sceneNode.Transform = SVGAttribParser.ParseTransform(node) * Matrix2D.Translate(reference.viewport.Min);

        // An id that names something other than a scene node, such as a fill, waits like an
        // unknown one.
        if (SVGAttribParser.CleanIri(node["xlink:href"]) is { } id)
        {
            // What is still being read holds this very element, and would double with every such reference.
            if (m_SvgObjects.GetValueOrDefault(id) is not SceneNode referenced) m_PostponedSymbolData.Add(id, reference);
            else if (!m_CurrentSceneNode.Contains(referenced)) ResolveReferencedNode(referenced, reference, node, isDeferred: false);
        }

        ParseClipAndMask(node, sceneNode);
        AddToSVGDictionaryIfPossible(node, sceneNode);
    }

    private void symbol(Element node, SceneNode sceneNode)
    {
        ParseIdentity(node, sceneNode);
        var viewBox = m_SymbolViewBoxes[sceneNode] = ParseViewBox(node, new Rect(Vector2.Zero, m_CurrentContainerSize.Peek()));
        AddToSVGDictionaryIfPossible(node, sceneNode);
        ParseChildrenInViewBox(node, sceneNode, viewBox);
        ParseClipAndMask(node, sceneNode);
        // Comes last because a copy takes the children and the clip as they are at this moment.
        ResolveWaitingReferences(node, sceneNode);
    }

    private void ResolveWaitingReferences(Element node, SceneNode sceneNode)
    {
        foreach (var reference in m_PostponedSymbolData.Take(node.Id)) ResolveReferencedNode(sceneNode, reference, node, isDeferred: true);
    }

    private void ResolveReferencedNode(SceneNode referenced, NodeReferenceData reference, Element blamed, bool isDeferred)
    {
        // Extends the transform that use has already set, so the position is applied outside the
        // scaling of the view box.
        if (m_SymbolViewBoxes.TryGetValue(referenced, out var viewBox)) ApplyViewBox(reference.node, viewBox, reference.viewport);

        // A deferred reference is resolved while the styles of the referenced element are current,
        // so the layer saved for the user is laid on top. Otherwise the user is still being read
        // and its layer is there already.
        var userLayer = isDeferred ? m_Styles.GetLayerForScenNode(reference.node) : null;
        if (userLayer is not null) m_Styles.PushLayer(userLayer);
        var copy = CloneSceneNode(referenced, blamed, depth: 0, restyle: true);
        if (userLayer is not null) m_Styles.PopLayer();

        // The id of the use leads to the copy, not to the node that holds it.
        if (reference.id is not null) NodeIDs[reference.id] = copy;
        (reference.node.Children ??= []).Add(copy);
    }

    // A copy takes its paint from where it is used: the styles of the elements on the way down are laid over those of the user.
    private SceneNode CloneSceneNode(SceneNode original, Element blamed, int depth, bool restyle)
    {
        if (++m_CopiedNodes > SVGLimits.RepeatedNodes || depth > SVGLimits.Depth) throw TooManyRepetitions(blamed);

        var copy = new SceneNode { Transform = original.Transform };
        // State and opacity are kept in dictionaries by node, so a copy would lose them without
        // its own entries.
        if (m_NodeGlobalSceneState.TryGetValue(original, out var state)) m_NodeGlobalSceneState[copy] = state;
        if (NodeOpacities.TryGetValue(original, out var opacity)) NodeOpacities[copy] = opacity;
        if (original.Clipper is { } clipper) copy.Clipper = CloneSceneNode(clipper, blamed, depth + 1, restyle: false);

        var layer = m_Styles.GetLayerForScenNode(original);
        if (layer is not null)
        {
            // Must stay pushed until shapes and children are cloned, since CloneShape evaluates
            // paint from the stack. Saving it for the copy lets ElementOf find the element and
            // lets the copy be cloned in turn.
            m_Styles.PushLayer(layer);
            m_Styles.SaveLayerForSceneNode(copy);
        }

        copy.Shapes = original.Shapes?.ConvertAll(shape => CloneShape(shape, blamed, restyle));
        // Undisplayed children are left out here because copies are not entered in
        // m_InvisibleNodes, so RemoveInvisibleNodes would not find them.
        copy.Children = original.Children?.FindAll(child => !IsInvisible(child))
            .ConvertAll(child => CloneSceneNode(child, blamed, depth + 1, restyle));
        if (layer is not null) m_Styles.PopLayer();
        return copy;
    }

    private Shape CloneShape(Shape original, Element blamed, bool restyle)
    {
        if ((m_CopiedCurves += CurvesOf(original)) > SVGLimits.RepeatedCurves) throw TooManyRepetitions(blamed);

        // Segments get an array of their own, so the copy and the original can be changed apart.
        // PathProps is not carried over; it is read anew below or stays unset.
        var copy = new Shape
        {
            Contours = Array.ConvertAll(original.Contours, contour => contour with { Segments = [.. contour.Segments] }),
            Fill = original.Fill is { } fill ? CloneFill(fill) : null,
            FillTransform = original.FillTransform,
            IsConvex = original.IsConvex,
        };

        // Only the outline of a clip counts, and an image keeps its picture whatever paint its user has.
        if (!restyle || original.Fill is TextureFill) return copy;
        // The paint comes from the style stack; the element passed is the one to blame. A default
        // fill does not replace the one cloned from the original.
        var restyled = ParseFill(blamed, out var isDefaultFill);
        if (!isDefaultFill) copy.Fill = restyled;
        copy.PathProps = ParsePathProperties(blamed);
        return copy;
    }

    private readonly record struct NodeReferenceData(SceneNode node, Rect viewport, string? id);
}
