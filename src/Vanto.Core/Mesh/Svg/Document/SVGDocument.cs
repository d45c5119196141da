using System.Xml;
using VantoPolygon;
using Element = VantoVectorGraphics.XmlReaderIterator.Node;

namespace VantoVectorGraphics;

/// <summary>
/// Reads one SVG document into a scene, once. This file holds the walk; each element has a handler of its own name in the files beside it.
/// </summary>
internal sealed partial class SVGDocument
{
    private readonly XmlReaderIterator m_DocReader;
    private readonly Scene m_Scene;
    private readonly float m_DpiScale;
    private readonly Vector2 m_WindowSize;
    private readonly bool m_ApplyRootViewBox;
    private readonly SVGDictionary m_SvgObjects = [];
    private readonly SVGStyleResolver m_Styles = new();
    private readonly Stack<SceneNode> m_CurrentSceneNode = [];
    private readonly Dictionary<SceneNode, NodeGlobalSceneState> m_NodeGlobalSceneState = [];
    private readonly HashSet<SceneNode> m_InvisibleNodes = [];
    private readonly HashSet<SceneNode> m_ParentsOfInvisibleNodes = [];
    private int m_WrittenElements;

    /// <summary>Prepares to fill a scene; the window is what the root's percentages refer to.</summary>
    public SVGDocument(XmlReader docReader, float dpi, Scene scene, int windowWidth, int windowHeight, bool applyRootViewBox)
    {
        ArgumentNullException.ThrowIfNull(scene);
        m_DocReader = new XmlReaderIterator(docReader);
        m_Scene = scene;
        m_DpiScale = dpi / 90f;
        (m_WindowSize, m_ApplyRootViewBox) = (new Vector2(windowWidth, windowHeight), applyRootViewBox);
        foreach (var mode in Enum.GetValues<FillMode>())
            m_SvgObjects[SVGAttribParser.StockBlackName(mode)] = new SolidFill { Color = Rgba.Black, Mode = mode };
    }

    /// <summary>The root's viewport.</summary>
    public Rect sceneViewport { get; private set; }

    /// <summary>The opacities other than 1.</summary>
    public Dictionary<SceneNode, float> NodeOpacities { get; } = [];

    /// <summary>The nodes by their elements' ids.</summary>
    public Dictionary<string, SceneNode> NodeIDs { get; } = [];

    /// <summary>Builds the scene. A tool that shows and hides parts by itself may keep the elements that are not displayed.</summary>
    public void Import(bool keepInvisibleNodes = false)
    {
        if (!m_DocReader.GoToRoot("svg")) throw new SVGFormatException("Document doesn't have 'svg' root");

        var (element, root) = (m_DocReader.VisitCurrent(), new SceneNode());
        m_Scene.Root ??= root;
        m_CurrentContainerSize.Push(m_WindowSize);
        using (WorkLimit.Begin()) element.Blame(() => svg(element, root));
        m_CurrentContainerSize.Pop();
        if (m_CurrentContainerSize.Count + m_CurrentSceneNode.Count > 0) throw StackError();

        BorrowStops();
        AdjustFills(root);
        if (!keepInvisibleNodes) RemoveInvisibleNodes();
        CheckLimits(root, Matrix2D.identity, element);
    }

    /// <summary>The element that a node came from; null for a node that the reader made up.</summary>
    public Element? ElementOf(SceneNode sceneNode) => m_Styles.GetLayerForScenNode(sceneNode)?.nodeData.node;

    /// <summary>Whether a node's element is not displayed.</summary>
    public bool IsInvisible(SceneNode sceneNode) => m_InvisibleNodes.Contains(sceneNode);

    private static SVGFormatException StackError() => new("The vector scene being built does not match the nesting of the elements");

    // Elements in the tree have their node in it before their handler runs; the others are reached by id only.
    private (Action<Element, SceneNode> Read, bool IsInTree)? HandlerOf(string name) => name switch
    {
        nameof(circle) => (circle, true),
        nameof(defs) => (defs, false),
        nameof(ellipse) => (ellipse, true),
        nameof(g) => (g, true),
        nameof(image) => (image, true),
        nameof(line) => (line, true),
        nameof(linearGradient) => (linearGradient, false),
        nameof(path) => (path, true),
        nameof(polygon) => (polygon, true),
        nameof(polyline) => (polyline, true),
        nameof(radialGradient) => (radialGradient, false),
        nameof(clipPath) => (clipPath, false),
        nameof(pattern) => (pattern, false),
        nameof(mask) => (mask, false),
        nameof(rect) => (rect, true),
        nameof(symbol) => (symbol, false),
        nameof(use) => (use, true),
        nameof(style) => (style, false),
        _ => null,
    };

    private void ParseChildren(Element node, SceneNode parent)
    {
        if (node.Depth >= SVGLimits.Depth) throw node.GetException("Elements are nested too deeply");

        m_CurrentSceneNode.Push(parent);
        while (m_DocReader.GoToNextChild(node))
        {
            var child = m_DocReader.VisitCurrent();
            if (HandlerOf(child.Name) is var (read, isInTree))
            {
                var sceneNode = new SceneNode();
                Enter(child, sceneNode);
                if (isInTree) child.Blame(() => Attach(sceneNode, parent));
                child.Blame(() => read(child, sceneNode));
                m_Styles.PopLayer();
            }

            m_DocReader.SkipCurrentChildTree(child);
        }

        if (m_CurrentSceneNode.Pop() != parent) throw StackError();
    }

    private void Enter(Element node, SceneNode sceneNode)
    {
        m_WrittenElements++;
        m_Styles.PushNode(node);
        m_Styles.SaveLayerForSceneNode(sceneNode);
        m_NodeGlobalSceneState[sceneNode] = new NodeGlobalSceneState(m_CurrentContainerSize.Peek());
    }

    private void Attach(SceneNode sceneNode, SceneNode parent)
    {
        (parent.Children ??= []).Add(sceneNode);
        if (m_Styles.Evaluate("display") != "none") return;
        m_InvisibleNodes.Add(sceneNode);
        m_ParentsOfInvisibleNodes.Add(parent);
    }

    private void RemoveInvisibleNodes()
    {
        foreach (var parent in m_ParentsOfInvisibleNodes) parent.Children?.RemoveAll(IsInvisible);
    }

    private readonly record struct NodeGlobalSceneState(Vector2 ContainerSize);
}
