/*
 * Decodes stored field values from the entry's bytes and sets them on nodes and records.
 * ReadFields hands each stored shape to ReadValue, which chooses by kind and is called again by
 * ReadSequence and ReadRecord for nested values. They all advance the one reader m_Bytes, so
 * values must be read in exactly the stored order. m_Reachable has to be filled beforehand,
 * because references are looked up in it at once.
 */
using System.Runtime.CompilerServices;

namespace Engine;

// The values of authored fields. Where a method gets no shape of today, the field is gone and its bytes are only passed over.
internal sealed partial class EntryReader
{
    private void ReadFields(object target, StoredType.Binding type)
    {
        var fields = type.Stored.Fields;
        for (var i = 0; i < fields.Length; i++)
        {
            // A target of -1 gives a null field and a null shape. The value is read all the same,
            // so that the next one starts at the right byte.
            var (field, shape) = type.Targets[i] < 0 ? default : type.Layout.Fields[type.Targets[i]];
            var value = ReadValue(fields[i].Shape, shape);
            field?.SetValue(target, value);
        }
    }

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
        var entry = m_Bytes.Index(m_Reachable.Length + 1) - 1;
        return entry < 0 ? null : m_Reachable[entry][m_Bytes.Index(m_Reachable[entry].Length)];
    }

    private IList? ReadSequence(StoredShape stored, ValueShape? shape)
    {
        // None and empty differ: without a count the field becomes null, while a count of 0 gives
        // an empty array or list.
        if (m_Bytes.CountOrNone(stored.Size) is not { } count) return null;
        if (stored.Kind == ValueKind.Plain)
        {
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
        RuntimeHelpers.EnsureSufficientExecutionStack();
        var index = m_Bytes.Index(m_Types.Length + 1) - 1;
        if (index < 0) return null;
        if (shape is null)
        {
            // Walking the fields with a null shape uses up their bytes, nested ones included,
            // without making an object or running a hook.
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
