using System.IO;

namespace VantoUtils;

/// <summary>Finds types by name, for rooms that cannot refer to them.</summary>
public static class TypeUtil
{
    private static readonly Dictionary<string, Type?> s_Types = [];

    /// <summary>The type of a full or assembly-qualified name in any loaded assembly, or null; each name is looked up once.</summary>
    public static Type? GetType(string? name)
    {
        if (string.IsNullOrEmpty(name)) return null;
        return s_Types.TryGetValue(name, out var type) ? type : s_Types[name] = Resolve(name);
    }

    private static Type? Resolve(string name)
    {
        try
        {
            return Type.GetType(name)
                ?? AppDomain.CurrentDomain.GetAssemblies().Select(assembly => assembly.GetType(name)).OfType<Type>().FirstOrDefault();
        }
        catch (Exception exception) when (exception is ArgumentException or IOException or BadImageFormatException)
        {
            return null;
        }
    }
}
