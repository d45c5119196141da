/*
 * Attaches clips and masks to scene nodes by setting the target's Clipper. clipPath and mask
 * register their node and its units; ParseClipAndMask looks up what a target names and ends in
 * ApplyClipper, which refuses a clipper that leads back to its target. A clip id that leads to no
 * node yet goes to m_PostponedClip, and clipPath serves those targets once its own children are
 * read.
 */
using VantoPolygon;
using Element = VantoVectorGraphics.XmlReaderIterator.Node;

namespace VantoVectorGraphics;

internal sealed partial class SVGDocument
{
    private readonly Dictionary<SceneNode, ClipData> m_ClipData = [];
    private readonly Dictionary<SceneNode, MaskData> m_MaskData = [];
    private readonly WaitingList<SceneNode> m_PostponedClip = new();

    // True for the user's space, false for shares of the bounding box.
    private static bool ParseSceneRelative(Element node, string attribName, bool fallback) => node[attribName] switch
    {
        null => fallback,
        "userSpaceOnUse" => true,
        "objectBoundingBox" => false,
        _ => throw node.GetUnsupportedAttribValException(attribName),
    };

    // A clip is placed by its target's transform, so the bounds are taken without it.
    private static Rect BoxOf(SceneNode target)
    {
        var content = new SceneNode { Shapes = target.Shapes, Children = target.Children };
        // The cost is charged before the measuring starts: one for a node plus the curves of its
        // shapes, so a node with two shapes of four curves counts 9.
        WorkLimit.Spend(WorkLimit.Point / 8L * VectorUtils.SceneNodes(content).Sum(node => 1L + (node.Shapes?.Sum(CurvesOf) ?? 0)));
        return VectorUtils.SceneNodeBounds(content);
    }

    private void clipPath(Element node, SceneNode sceneNode)
    {
        ParseID(node, sceneNode);
        sceneNode.Transform = SVGAttribParser.ParseTransform(node);
        var data = m_ClipData[sceneNode] = new ClipData(ParseSceneRelative(node, "clipPathUnits", true));
        // Units and id are registered before the children are read, so a child that names this
        // clip finds both.
        AddToSVGDictionaryIfPossible(node, sceneNode);
        ParseChildren(node, sceneNode);

        // The targets wait until here because LeadsTo has to search the clip's finished children
        // for a circle.
        foreach (var target in m_PostponedClip.Take(node.Id)) ApplyClipper(node, sceneNode, target, data.SceneRelative);
    }

    private void mask(Element node, SceneNode sceneNode)
    {
        ParseID(node, sceneNode);
        m_MaskData[sceneNode] =
            new MaskData(ParseSceneRelative(node, "maskUnits", true), ParseSceneRelative(node, "maskContentUnits", true));
        AddToSVGDictionaryIfPossible(node, sceneNode);
        ParseChildren(node, sceneNode);
    }

    private void ParseClipAndMask(Element node, SceneNode sceneNode)
    {
        ParseClip(node, sceneNode);
        ParseMask(node, sceneNode);
    }

    private void ParseClip(Element node, SceneNode sceneNode)
    {
        if (SVGAttribParser.CleanIri(SVGAttribParser.ParseURLRef(m_Styles.Evaluate("clip-path") ?? "")) is not { } id) return;
        // A node that is no clipPath, such as a group, has no ClipData and counts as drawn in the
        // user's space.
        if (m_SvgObjects.GetValueOrDefault(id) is SceneNode clipper)
            ApplyClipper(node, clipper, sceneNode, !m_ClipData.TryGetValue(clipper, out var data) || data.SceneRelative);
        else
            m_PostponedClip.Add(id, sceneNode);
    }

    // A mask only clips: its brightness and alpha are not used.
    private void ParseMask(Element node, SceneNode sceneNode)
    {
        if (SVGAttribParser.ParseRelativeRef(SVGAttribParser.ParseURLRef(node["mask"] ?? ""), m_SvgObjects) is SceneNode clipper)
            ApplyClipper(node, clipper, sceneNode, !m_MaskData.TryGetValue(clipper, out var data) || data.ContentSceneRelative);
    }

    private void ApplyClipper(Element blamed, SceneNode clipper, SceneNode target, bool sceneRelative)
    {
        if (LeadsTo(clipper, target, blamed)) return;
        // A clip in shares gets a wrapper made for this target, so the shared clipper stays
        // unchanged: with a box at (10, 20) of 100 by 50, its point (0.5, 0.5) lands at (60, 45).
        target.Clipper = sceneRelative ? clipper : new SceneNode { Children = [clipper], Transform = Matrix2D.Spanning(BoxOf(target)) };
    }

    // Whether clipping the target would close a circle.
    private bool LeadsTo(SceneNode clipper, SceneNode target, Element blamed)
    {
        for (Stack<SceneNode> open = new([clipper]); open.TryPop(out var next);)
        {
            if (next == target) return true;
            // The count isn't reset between searches, so many small searches reach the limit just
            // as one large search does.
            if (++m_SearchedClipNodes > m_WrittenElements + SVGLimits.RepeatedNodes) throw TooManyRepetitions(blamed);
            if (next.Clipper is not null) open.Push(next.Clipper);
            next.Children?.ForEach(open.Push);
        }

        return false;
    }

    private readonly record struct ClipData(bool SceneRelative);

    private readonly record struct MaskData(bool SceneRelative, bool ContentSceneRelative);
}
