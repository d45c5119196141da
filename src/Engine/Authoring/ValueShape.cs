using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>The kinds of value that an authored field can hold.</summary>
internal enum ValueKind
{
    /// <summary>Bits without any reference: numbers, flags, enums, vectors, colours.</summary>
    Plain,
    Text,
    Reference,
    Array,
    List,

    /// <summary>A class or struct with authored fields of its own.</summary>
    Record,
}

/// <summary>How the values of one field type are built, and how they are copied into a clone.</summary>
internal sealed class ValueShape
{
    private static readonly ConcurrentDictionary<Type, ValueShape> s_Shapes = new();

    private ValueShape(Type type)
    {
        Type = type;
        if (type == typeof(string)) Kind = ValueKind.Text;
        else if (type.IsInterface || typeof(Node).IsAssignableFrom(type)) Kind = ValueKind.Reference;
        else if (type.IsSZArray) (Kind, Element) = (ValueKind.Array, Of(type.GetElementType()!));
        else if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            (Kind, Element) = (ValueKind.List, Of(type.GenericTypeArguments[0]));
        else if (AuthoredLayout.FieldsOf(type).Any()) Kind = ValueKind.Record;
        else if (IsPlain(type)) Kind = ValueKind.Plain;
        else throw new NotSupportedException($"{type} cannot be authored: it is neither plain data nor a record with authored fields.");
    }

    public Type Type { get; }

    public ValueKind Kind { get; }

    /// <summary>The shape of the entries of an array or list.</summary>
    public ValueShape? Element { get; }

    /// <summary>Whether a copy may share the value with its source.</summary>
    public bool IsShared => Kind is ValueKind.Plain or ValueKind.Text;

    public static ValueShape Of(Type type) => s_Shapes.GetOrAdd(type, static type => new(type));

    /// <summary>The copy of a node if it is being cloned, else the node itself.</summary>
    public static object? Redirect(object? value) => (value as Node)?.Twin ?? value;

    /// <summary>The value as a clone gets it.</summary>
    public object? Copy(object? value) => value is null || IsShared ? value : Kind switch
    {
        ValueKind.Reference => Redirect(value),
        ValueKind.Array => CopyEntries((IList)((Array)value).Clone()),
        ValueKind.List => CopyList((IList)value),
        _ => AuthoredLayout.Of(value.GetType()).Duplicate(value),
    };

    private static bool IsPlain(Type type) =>
        type.IsPrimitive || type.IsEnum || (type.IsValueType
            && type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic).All(field => IsPlain(field.FieldType)));

    private IList CopyEntries(IList entries)
    {
        if (Element is not { IsShared: false } element) return entries;
        for (var i = 0; i < entries.Count; i++) entries[i] = element.Copy(entries[i]);
        return entries;
    }

    private IList CopyList(IList source)
    {
        var copy = (IList)Activator.CreateInstance(Type)!;
        for (var i = 0; i < source.Count; i++) copy.Add(Element!.Copy(source[i]));
        return copy;
    }
}
