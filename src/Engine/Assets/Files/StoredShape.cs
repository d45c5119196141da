using System.IO;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>What a file says about a field's values: enough to tell whether they still fit the field, and to skip them if not.</summary>
/// <remarks>Arrays and lists are stored alike, and so are an enum and its number: a field may change between those.</remarks>
internal sealed record StoredShape(ValueKind Kind, string PlainName = "", int Size = 1, StoredShape? Element = null)
{
    private const int DeepestNesting = 8;

    public static StoredShape Of(ValueShape shape) => shape switch
    {
        { Element: { } element } => new(ValueKind.Array, Element: Of(element)),
        { Kind: ValueKind.Plain, Type: var type } =>
            new(ValueKind.Plain, (type.IsEnum ? type.GetEnumUnderlyingType() : type).Name, RuntimeHelpers.SizeOf(type.TypeHandle)),
        _ => new(shape.Kind),
    };

    public static StoredShape Read(ByteReader bytes, int depth = 0) => (ValueKind)bytes.Number() switch
    {
        ValueKind.Plain => new(ValueKind.Plain, bytes.Text(), Math.Max(1, bytes.Number())),
        ValueKind.Array when depth < DeepestNesting => new(ValueKind.Array, Element: Read(bytes, depth + 1)),
        (ValueKind.Text or ValueKind.Reference or ValueKind.Record) and var kind => new(kind),
        _ => throw new InvalidDataException("a field is of an unknown kind"),
    };

    public void Write(ByteWriter bytes)
    {
        bytes.Number((int)Kind);
        Element?.Write(bytes);
        if (Kind != ValueKind.Plain) return;
        bytes.Text(PlainName);
        bytes.Number(Size);
    }
}
