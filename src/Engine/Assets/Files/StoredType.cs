using System.IO;
using System.Reflection;

namespace Engine;

/// <summary>A component, asset or record type as it was when a file was written, and how that maps onto the type of today.</summary>
internal sealed class StoredType(string name, (string Name, StoredShape Shape)[] fields)
{
    private Binding? m_Binding;

    public (string Name, StoredShape Shape)[] Fields => fields;

    /// <param name="layout">The type of today.</param>
    /// <param name="isNamed">False for a record of just its field's type, which may then be renamed freely, or be generic.</param>
    public static StoredType Of(AuthoredLayout layout, bool isNamed)
    {
        if (isNamed && GameTypes.Find(layout.Type.FullName) != layout.Type)
            throw new ContentException($"{layout.Type} cannot be stored: it is generic, or not one of the game's own types.");
        return new(isNamed ? layout.Type.FullName ?? "" : "",
            [.. layout.Fields.Select(entry => (entry.Field.Name, StoredShape.Of(entry.Shape)))]);
    }

    public static StoredType Read(ByteReader bytes) =>
        new(bytes.Text(), bytes.Many(static bytes => (bytes.Text(), StoredShape.Read(bytes))));

    public void Write(ByteWriter bytes)
    {
        bytes.Text(name);
        bytes.Many(fields, field =>
        {
            bytes.Text(field.Name);
            field.Shape.Write(bytes);
        });
    }

    /// <summary>Finds the type of today, which has to be the game's own and to fit where it is wanted.</summary>
    public Binding Bind(Type wanted)
    {
        if (m_Binding is { } known && known.Wanted == wanted) return known;
        var type = name.Length == 0 ? wanted : GameTypes.Find(name);
        if (type is not { IsAbstract: false, ContainsGenericParameters: false } || !wanted.IsAssignableFrom(type))
            throw new InvalidDataException($"the game has no {wanted.Name} of the type \"{name}\"");

        var layout = AuthoredLayout.Of(type);
        return m_Binding = new(this, wanted, layout, Match(layout));
    }

    /// <summary>Base and derived class may each have a field of one name: those pair up in their order.</summary>
    private int[] Match(AuthoredLayout layout)
    {
        var targets = new int[fields.Length];
        var isTaken = new bool[layout.Fields.Length];
        for (var i = 0; i < fields.Length; i++)
        {
            var stored = fields[i].Name;
            var target = First(field => field.Name == stored);
            if (target < 0) target = First(field => field.GetCustomAttribute<AuthoredAttribute>()?.FormerName == stored);
            if (target >= 0) isTaken[target] = true;
            if (target >= 0 && StoredShape.Of(layout.Fields[target].Shape) != fields[i].Shape)
            {
                Log.Warning($"The stored values of {layout.Type}.{stored} no longer fit the field, and are left out.");
                target = -1;
            }

            targets[i] = target;
        }

        return targets;

        int First(Predicate<FieldInfo> isIt)
        {
            for (var i = 0; i < isTaken.Length; i++)
            {
                if (!isTaken[i] && isIt(layout.Fields[i].Field)) return i;
            }

            return -1;
        }
    }

    /// <summary>The type of today, and for each stored field its place in that layout, or -1 if it is gone.</summary>
    internal sealed record Binding(StoredType Stored, Type Wanted, AuthoredLayout Layout, int[] Targets);
}
