using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Turns one asset, template or scene into bytes.</summary>
/// <remarks>
/// An entry is: its types, as numbers in the file's table; its links to other entries, by file and path; its shape (an asset's type and
/// name, or trees depth first); and then the authored fields of each node. A reference is two numbers: which link, and which node there.
/// </remarks>
internal sealed class EntryWriter
{
    private readonly ByteWriter m_Bytes = new();
    private readonly PackedEntry m_Entry;
    private readonly Func<Node, (PackedEntry Entry, int Index)> m_PlaceOf;
    private readonly Numbering<(Type Type, bool IsNamed)> m_Types = [];
    private readonly Numbering<PackedEntry> m_Links = [];

    /// <param name="entry">What to write.</param>
    /// <param name="placeOf">Tells in which entry a node lies, and where.</param>
    public EntryWriter(PackedEntry entry, Func<Node, (PackedEntry, int)> placeOf)
    {
        (m_Entry, m_PlaceOf) = (entry, placeOf);
        if (entry.Kind == EntryKind.Scene) m_Bytes.Number(entry.Tops.Length);
        foreach (var top in entry.Tops) WriteShape(top);
        foreach (var node in entry.Nodes().Where(node => node is Asset or Component))
        {
            try
            {
                WriteFields(node);
            }
            catch (Exception exception) when (exception is ContentException or NotSupportedException or InsufficientExecutionStackException)
            {
                throw new ContentException($"Cannot store {node} in {entry}: {exception.Message}", exception);
            }
        }
    }

    /// <summary>The other entries that this one refers to.</summary>
    public IEnumerable<PackedEntry> Links => m_Links.Keys;

    /// <summary>The whole entry, once all that it links to has its file and its path.</summary>
    public byte[] Finish(Numbering<(Type, bool)> typesOfFile)
    {
        var whole = new ByteWriter();
        whole.Many(m_Types.Keys, type => whole.Number(typesOfFile.NumberOf(type)));
        whole.Many(m_Links.Keys, link =>
        {
            whole.Text(link.Home == m_Entry.Home ? "" : link.Home?.Name);
            whole.Text(link.Path);
        });
        return [.. whole.Written, .. m_Bytes.Written];
    }

    private void WriteShape(Node node)
    {
        if (node is Asset asset)
        {
            m_Bytes.Number(m_Types.NumberOf((asset.GetType(), true)));
            m_Bytes.Text(asset.Name);
            return;
        }

        var item = (SceneObject)node;
        m_Bytes.Text(item.Name);
        m_Bytes.Number(item.ActiveSelf ? 1 : 0);
        m_Bytes.Number(item.RenderLayer);
        m_Bytes.Write(item.Transform.LocalPosition);
        m_Bytes.Write(item.Transform.LocalRotation);
        m_Bytes.Write(item.Transform.LocalScale);
        m_Bytes.Many(item.Components.ToArray(), component =>
        {
            m_Bytes.Number(m_Types.NumberOf((component.GetType(), true)));
            m_Bytes.Number(component.Enabled ? 1 : 0);
        });
        m_Bytes.Many(item.Transform.Children.ToArray(), child => WriteShape(child.Object));
    }

    private void WriteFields(object source)
    {
        RuntimeHelpers.EnsureSufficientExecutionStack();
        (source as IAuthoredHooks)?.BeforeSave();
        foreach (var (field, shape) in AuthoredLayout.Of(source.GetType()).Fields) WriteValue(field.GetValue(source), shape);
    }

    private void WriteValue(object? value, ValueShape shape)
    {
        if (shape.Kind == ValueKind.Plain) m_Bytes.Put(PlainData.ToBytes(new[] { value }, shape.Type));
        else if (!value.IsAlive()) m_Bytes.Number(0);
        else if (shape.Kind == ValueKind.Text) m_Bytes.Text((string)value);
        else if (shape.Kind == ValueKind.Reference) WriteReference(value);
        else if (shape.Element is { } element) WriteSequence((IList)value, element);
        else
        {
            m_Bytes.Number(m_Types.NumberOf((value.GetType(), value.GetType() != shape.Type)) + 1);
            WriteFields(value);
        }
    }

    private void WriteReference(object value)
    {
        var (entry, index) = m_PlaceOf(value as Node
            ?? throw new ContentException($"A {value.GetType()} is no object, component or asset."));
        if (entry != m_Entry && entry.Kind == EntryKind.Scene)
            throw new ContentException($"It refers to {value}, inside the scene {entry}.");
        m_Bytes.Number(entry == m_Entry ? 1 : m_Links.NumberOf(entry) + 2);
        m_Bytes.Number(index);
    }

    private void WriteSequence(IList items, ValueShape element)
    {
        m_Bytes.CountOrNone(items.Count);
        if (element.Kind == ValueKind.Plain) m_Bytes.Put(PlainData.ToBytes(items, element.Type));
        else foreach (var item in items) WriteValue(item, element);
    }
}
