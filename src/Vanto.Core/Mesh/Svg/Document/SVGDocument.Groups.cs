/*
 * Reads the containers svg, g and defs into scene nodes, and style elements into the global style
 * sheet. Ids go to two tables: ParseID fills NodeIDs, and AddToSVGDictionaryIfPossible fills
 * m_SvgObjects, which references are looked up in; in both, a later duplicate replaces the earlier
 * entry. The container size that svg pushes holds while its children are read.
 */
using Element = VantoVectorGraphics.XmlReaderIterator.Node;

namespace VantoVectorGraphics;

internal sealed partial class SVGDocument
{
    private void svg(Element node, SceneNode sceneNode)
    {
        Enter(node, sceneNode);
        ParseIdentity(node, sceneNode);
        sceneViewport = ParseViewport(node, m_WindowSize);
        var viewBox = ParseViewBox(node, sceneViewport);
        if (m_ApplyRootViewBox) ApplyViewBox(sceneNode, viewBox, sceneViewport);

        m_CurrentContainerSize.Push(sceneViewport.Size);
        // AdjustGradientFill needs the size after the whole document is read, when it is no longer
        // on the stack.
        m_NodeGlobalSceneState[sceneNode] = new NodeGlobalSceneState(sceneViewport.Size);
        ParseChildrenInViewBox(node, sceneNode, viewBox);
        m_CurrentContainerSize.Pop();
        m_Styles.PopLayer();
    }

    private void g(Element node, SceneNode sceneNode)
    {
        ParseIdentity(node, sceneNode);
        sceneNode.Transform = SVGAttribParser.ParseTransform(node);
        // Registered before the children are read, so that a reference inside the group can
        // already find it.
        AddToSVGDictionaryIfPossible(node, sceneNode);
        ParseChildren(node, sceneNode);

        // Only now has the group the bounds that a clip may be measured in.
        ParseClipAndMask(node, sceneNode);
    }

    private void defs(Element node, SceneNode sceneNode)
    {
        ParseOpacity(sceneNode);
        sceneNode.Transform = SVGAttribParser.ParseTransform(node);
        ParseChildren(node, sceneNode);
    }

    private void style(Element node, SceneNode sceneNode) =>
        m_Styles.SetGlobalStyleSheet(SVGStyleSheetUtils.Parse(m_DocReader.ReadTextWithinElement()));

    private void ParseIdentity(Element node, SceneNode sceneNode)
    {
        ParseID(node, sceneNode);
        if (node["data-name"] is { Length: > 0 } name) sceneNode.DataName = name;
        ParseOpacity(sceneNode);
    }

    private void ParseID(Element node, SceneNode sceneNode)
    {
        if (node.Id is not { } id) return;
        NodeIDs[id] = sceneNode;
        sceneNode.ID = id;
    }

    private void ParseOpacity(SceneNode sceneNode)
    {
        // An opacity of 1 isn't stored, so a node missing from NodeOpacities has no opacity of its
        // own to apply.
        if (AttribFloatVal("opacity", 1f) is not 1f and var opacity) NodeOpacities[sceneNode] = opacity;
    }

    private void AddToSVGDictionaryIfPossible(Element node, object value)
    {
        if (node.Id is { } id) m_SvgObjects[id] = value;
    }
}
