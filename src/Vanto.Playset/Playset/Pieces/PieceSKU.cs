namespace VantoPlayset.Pieces;

/// <summary>The base of the empty classes that name the kinds of pieces.</summary>
public class PieceSKU
{
    /// <summary>The key under which content and inventories know a kind: its assembly-qualified name.</summary>
    public static string KeyOf(Type kind) => kind.AssemblyQualifiedName ?? "";

    /// <inheritdoc cref="KeyOf(Type)"/>
    public static string KeyOf<T>() where T : PieceSKU => KeyOf(typeof(T));
}
