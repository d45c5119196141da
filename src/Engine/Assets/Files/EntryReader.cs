using System.IO;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Turns the bytes of one entry into objects, in two steps, so that entries can refer to each other in a circle.</summary>
internal sealed partial class EntryReader
{
    /// <summary>Trees are walked by recursion everywhere, so a file must not be able to nest them without end.</summary>
    internal const int DeepestTree = 200;

    private readonly ByteReader m_Bytes;
    private readonly StoredType[] m_Types;
    private readonly (string File, string Path)[] m_Links;
    private readonly List<Node> m_Nodes = [];
    private readonly List<(Node Node, StoredType.Binding Type)> m_Unfilled = [];

    /// <summary>The nodes of this entry, then those of each entry that it links to.</summary>
    private Node[][] m_Reachable = [];

    /// <summary>Makes every node of the entry, with no field set yet.</summary>
    public EntryReader(byte[] data, EntryKind kind, StoredType[] typesOfFile)
    {
        m_Bytes = new(data);
        m_Types = m_Bytes.Many(bytes => typesOfFile[bytes.Index(typesOfFile.Length)]);
        m_Links = m_Bytes.Many(static bytes => (bytes.Text(), bytes.Text()));
        if (kind == EntryKind.Asset) ReadAsset();
        TopLevel = kind switch
        {
            EntryKind.Template => [ReadTree(0)],
            EntryKind.Scene => m_Bytes.Many(_ => ReadTree(0)),
            _ => [],
        };
        Nodes = [.. m_Nodes];
    }

    public SceneObject[] TopLevel { get; }

    /// <summary>The nodes by the numbers that references use; the asset or the template's top comes first.</summary>
    public Node[] Nodes { get; }

    /// <summary>Gets the linked entries by file name and path, sets all authored fields, and runs the after-load hooks.</summary>
    public void Fill(Func<string, string, Node[]> follow, Action<float>? progress = null)
    {
        RuntimeHelpers.EnsureSufficientExecutionStack();
        m_Reachable = new Node[m_Links.Length + 1][];
        m_Reachable[0] = Nodes;
        for (var i = 0; i < m_Links.Length; i++)
        {
            m_Reachable[i + 1] = follow(m_Links[i].File, m_Links[i].Path);
            progress?.Invoke(0.2f + 0.5f * i / m_Links.Length);
        }

        for (var i = 0; i < m_Unfilled.Count; i++)
        {
            ReadFields(m_Unfilled[i].Node, m_Unfilled[i].Type);
            progress?.Invoke(0.7f + 0.3f * i / m_Unfilled.Count);
        }

        foreach (var (node, _) in m_Unfilled) RunHook(node);
    }

    private static void RunHook(object loaded)
    {
        if (loaded is IAuthoredHooks hooks) Guarded.Run(static hooks => hooks.AfterLoad(), hooks);
    }

    private void ReadAsset()
    {
        var type = m_Types[m_Bytes.Index(m_Types.Length)].Bind(typeof(Asset));
        var asset = (Asset)type.Layout.Make();
        asset.Name = m_Bytes.Text();
        m_Nodes.Add(asset);
        m_Unfilled.Add((asset, type));
    }

    private SceneObject ReadTree(int depth)
    {
        if (depth > DeepestTree) throw new InvalidDataException("its objects are nested too deeply");
        var item = new SceneObject(m_Bytes.Text(), activeSelf: m_Bytes.Number() != 0) { RenderLayer = m_Bytes.Index(32) };
        item.Transform.SetLocalPose(m_Bytes.Read<Vector3>(), m_Bytes.Read<Quaternion>(), m_Bytes.Read<Vector3>());
        m_Nodes.Add(item);
        m_Nodes.Add(item.Transform);

        for (var left = m_Bytes.Count(); left > 0; left--)
        {
            var type = m_Types[m_Bytes.Index(m_Types.Length)].Bind(typeof(Component));
            var component = ComponentKind.Of(type.Layout.Type).Make();
            component.Enabled = m_Bytes.Number() != 0;
            item.Link(component);
            m_Nodes.Add(component);
            m_Unfilled.Add((component, type));
        }

        for (var left = m_Bytes.Count(); left > 0; left--) item.Transform.Link(ReadTree(depth + 1).Transform);
        return item;
    }
}
