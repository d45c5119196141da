namespace VantoUtils;

/// <summary>Finds the game's types by name, for rooms that cannot refer to them.</summary>
public static class TypeUtil
{
    private static readonly PerRun<Dictionary<string, Type?>> s_Types = new(() => []);

    /// <summary>The type of a full or assembly-qualified name, or null; each name is looked up once, also in vain.</summary>
    public static Type? GetType(string? name)
    {
        if (string.IsNullOrEmpty(name)) return null;
        return s_Types.Value.TryGetValue(name, out var type) ? type : s_Types.Value[name] = GameTypes.Find(name);
    }
}
