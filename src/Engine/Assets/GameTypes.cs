using System.Collections.Concurrent;
using System.IO;
using System.Reflection;

namespace Engine;

/// <summary>Finds the game's own types by name. Whatever a file or a stored text names, no other type comes out of here.</summary>
public static class GameTypes
{
    private static readonly ConcurrentDictionary<string, Type> s_Found = new();

    private static volatile Assembly[] s_Assemblies = [typeof(GameTypes).Assembly, .. LoadListed()];

    /// <summary>The assemblies whose types count as the game's own.</summary>
    public static IReadOnlyList<Assembly> Assemblies => s_Assemblies;

    /// <summary>The type of a full or assembly-qualified name; null if the game has none. The assembly's version is ignored.</summary>
    public static Type? Find(string? name)
    {
        if (string.IsNullOrEmpty(name)) return null;
        if (s_Found.TryGetValue(name, out var known)) return known;

        // Type arguments, arrays and pointers would let a name reach beyond the game.
        if (name.AsSpan().ContainsAny("[]*&\\\0")) return null;
        var parts = name.Split(',', StringSplitOptions.TrimEntries);
        if (parts[0].Length == 0) return null;
        foreach (var assembly in s_Assemblies)
        {
            if (parts.Length > 1 && parts[1] != assembly.GetName().Name) continue;
            if (assembly.GetType(parts[0]) is { } type) return s_Found[name] = type;
        }

        return null;
    }

    /// <summary>Lets the fixtures of a test or benchmark count as the game's own types.</summary>
    internal static void Add(Assembly assembly)
    {
        if (!s_Assemblies.Contains(assembly)) s_Assemblies = [.. s_Assemblies, assembly];
    }

    private static List<Assembly> LoadListed()
    {
        var assemblies = new List<Assembly>();
        foreach (var listed in typeof(GameTypes).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>())
        {
            try
            {
                if (listed is { Key: "GameAssembly", Value: { } name }) assemblies.Add(Assembly.Load(name));
            }
            catch (FileNotFoundException)
            {
                // The tests of a lower room run without the upper ones.
            }
        }

        return assemblies;
    }
}
