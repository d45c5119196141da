using VantoUtils;

namespace VantoPlayset.Utils.PropertyAttributes;

/// <summary>Marks an authored text, or a list of them, that names a subclass of a type.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class SubclassAttribute(Type baseType, bool useNamespaces = true, bool useFirstLetters = true) : Attribute
{
    /// <summary>What the named type has to derive from.</summary>
    public Type BaseType { get; protected set; } = baseType;

    /// <summary>Whether a list of the candidates is grouped by namespace.</summary>
    public bool IsUsingNamespaces { get; protected set; } = useNamespaces;

    /// <summary>Whether a list of the candidates is grouped by first letter.</summary>
    public bool IsUsingFirstLetters { get; protected set; } = useFirstLetters;

    /// <summary>The text under which content stores a type; empty for none.</summary>
    public static string GetSerializedName(Type? type) => type?.AssemblyQualifiedName ?? "";

    /// <summary>The type that a stored text names, or null.</summary>
    public static Type? GetKeyType(string? key) => TypeUtil.GetType(key);
}

/// <summary>Marks an authored reference, or a list of them, whose object has to implement an interface.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class ImplementsAttribute(Type objectType, Type interfaceType) : VantoSignalFlow.ImplementsAttribute(objectType, interfaceType);
