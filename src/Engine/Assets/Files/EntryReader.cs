/*
 * Rebuilds the objects of one entry in two passes over a single reader. The constructor reads the
 * type table and the links, then makes and numbers the nodes, noting in m_Unfilled those whose
 * field values come later. Fill must follow, and only once, as it goes on from the byte where the
 * constructor stopped: it gathers the linked nodes, reads the values in the order of m_Unfilled,
 * and then runs the nodes' hooks. A reference can thus point to a node whose fields are not set
 * yet.
 */
using System.IO;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Turns the bytes of one entry into objects, in two steps, so that entries can refer to each other in a circle.</summary>
internal sealed class EntryReader
{
    /// <summary>Trees are walked by recursion everywhere, so a file must not be able to nest them without end.</summary>
    internal const int DeepestTree = 200;

    private readonly ByteReader m_Bytes;
    /// <summary>
    /// The entry's own table: type numbers further on in its bytes are indexes into this one, not
    /// into the types of the file.
    /// </summary>
    private readonly StoredType[] m_Types;
    private readonly (string File, string Path)[] m_Links;
    private readonly List<Node> m_Nodes = [];
    /// <summary>
    /// Nodes with stored fields, in the order in which their values lie in the bytes. Scene objects
    /// and transforms are left out, since ReadTree sets all that is stored of them.
    /// </summary>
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
        // Following a link can lead to the Fill of another entry, which follows its own links. A
        // long chain then ends in an exception, not in a stack overflow, which would end the
        // process.
        RuntimeHelpers.EnsureSufficientExecutionStack();
        m_Reachable = new Node[m_Links.Length + 1][];
        m_Reachable[0] = Nodes;
        for (var i = 0; i < m_Links.Length; i++)
        {
            m_Reachable[i + 1] = follow(m_Links[i].File, m_Links[i].Path);
            // Links move the progress from 0.2 towards 0.7, and fields from there towards 1. The
            // last of 4 links reports 0.2 + 0.5 * 3 / 4 = 0.575.
            progress?.Invoke(0.2f + 0.5f * i / m_Links.Length);
        }

        for (var i = 0; i < m_Unfilled.Count; i++)
        {
            ReadFields(m_Unfilled[i].Node, m_Unfilled[i].Type);
            progress?.Invoke(0.7f + 0.3f * i / m_Unfilled.Count);
        }

        // A loop of its own, so that each hook finds all nodes of this entry filled, whatever
        // their order. Hooks of records do not wait for this: they run as soon as the record is
        // read.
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
        // The top is at depth 0, so 201 levels pass and one more throws.
        if (depth > DeepestTree) throw new InvalidDataException("its objects are nested too deeply");
        var item = new SceneObject(m_Bytes.Text(), activeSelf: m_Bytes.Number() != 0) { RenderLayer = m_Bytes.Index(32) };
        item.Transform.SetLocalPose(m_Bytes.Read<Vector3>(), m_Bytes.Read<Quaternion>(), m_Bytes.Read<Vector3>());
        // The order of adding sets the numbers that references use. In a template whose top has
        // two components, the top is 0, its transform 1, the components 2 and 3, and the first
        // child 4.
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

    /// <summary>Reads the authored fields. One that gets no shape of today is gone, and its bytes are only passed over.</summary>
    private void ReadFields(object target, StoredType.Binding type)
    {
        var fields = type.Stored.Fields;
        for (var i = 0; i < fields.Length; i++)
        {
            var (field, shape) = type.Targets[i] < 0 ? default : type.Layout.Fields[type.Targets[i]];
            var value = ReadValue(fields[i].Shape, shape);
            field?.SetValue(target, value);
        }
    }

    /// <summary>
    /// Bytes are taken before the shape is tested, so a dropped value still moves the reader on. A
    /// node that does not fit the field's type becomes null, as SetValue would throw on it.
    /// </summary>
    private object? ReadValue(StoredShape stored, ValueShape? shape) => stored switch
    {
        { Kind: ValueKind.Plain } => m_Bytes.Take(stored.Size) is var bytes && shape is not null ? PlainData.Read(shape.Type, bytes) : null,
        { Kind: ValueKind.Text } => m_Bytes.TextOrNone(),
        { Kind: ValueKind.Reference } =>
            ReadReference() is var node && shape is not null && shape.Type.IsInstanceOfType(node) ? node : null,
        { Element: { } element } => ReadSequence(element, shape),
        _ => ReadRecord(shape),
    };

    private Node? ReadReference()
    {
        // Zero means no reference, 1 this entry, and 2 the first link. Only when there is an entry
        // does a second number follow, which picks the node in it.
        var entry = m_Bytes.Index(m_Reachable.Length + 1) - 1;
        return entry < 0 ? null : m_Reachable[entry][m_Bytes.Index(m_Reachable[entry].Length)];
    }

    private IList? ReadSequence(StoredShape stored, ValueShape? shape)
    {
        if (m_Bytes.CountOrNone(stored.Size) is not { } count) return null;
        if (stored.Kind == ValueKind.Plain)
        {
            // Plain elements lie in one block: 3 of 12 bytes each are taken as 36 bytes at once,
            // even if the field is gone.
            var bytes = m_Bytes.Take(count * stored.Size);
            return shape is { Element.Type: var element } ? PlainData.ReadMany(shape, element, count, bytes) : null;
        }

        var items = shape switch
        {
            null => null,
            { Kind: ValueKind.Array } => Array.CreateInstanceFromArrayType(shape.Type, count),
            _ => (IList?)Activator.CreateInstance(shape.Type),
        };
        for (var i = 0; i < count; i++)
        {
            var item = ReadValue(stored, shape?.Element);
            if (items is Array) items[i] = item;
            else items?.Add(item);
        }

        return items;
    }

    private object? ReadRecord(ValueShape? shape)
    {
        // Records can hold records as deep as the bytes say, and DeepestTree limits only scene
        // objects.
        RuntimeHelpers.EnsureSufficientExecutionStack();
        var index = m_Bytes.Index(m_Types.Length + 1) - 1;
        if (index < 0) return null;
        if (shape is null)
        {
            foreach (var field in m_Types[index].Fields) ReadValue(field.Shape, null);
            return null;
        }

        var type = m_Types[index].Bind(shape.Type);
        var record = type.Layout.Make();
        ReadFields(record, type);
        RunHook(record);
        return record;
    }
}
