namespace VantoCore.Submodules;

/// <summary>The adaptors that can stand behind <see cref="SubmoduleMap"/>.</summary>
public enum SubmoduleMapMode { Editor, Player }

/// <summary>Answers for <see cref="SubmoduleMap"/> from the packaged map.</summary>
public static class SubmoduleMapPlayerAdaptor
{
    /// <inheritdoc cref="SubmoduleMap.SubmoduleTypes"/>
    public static Type?[] SubmoduleTypes => [.. SubmoduleMap.Instance.Elements.Select(element => GameTypes.Find(element.SubmoduleType))];

    /// <inheritdoc cref="SubmoduleMap.Contains(Type)"/>
    public static bool Contains(Type type) => ElementOf(type) is not null;

    /// <inheritdoc cref="SubmoduleMap.GetSubmoduleName(Type)"/>
    public static string? GetSubmoduleName(Type type) => ElementOf(type)?.SubmoduleName;

    /// <inheritdoc cref="SubmoduleMap.GetSubmodulePath(Type)"/>
    public static string? GetSubmodulePath(Type type) => ElementOf(type)?.SubmodulePath;

    /// <inheritdoc cref="SubmoduleMap.GetAbsoluteSubmodulePath(Type)"/>
    public static string GetAbsoluteSubmodulePath(Type type) =>
        System.IO.Path.Join(System.IO.Path.GetDirectoryName(ContentStore.Folder), GetSubmodulePath(type));

    /// <inheritdoc cref="SubmoduleMap.GetSubmoduleType"/>
    public static Type? GetSubmoduleType(string path) => GameTypes.Find(ElementAround(path)?.SubmoduleType);

    private static SubmoduleMapElement? ElementOf(Type type)
    {
        foreach (var element in SubmoduleMap.Instance.Elements)
        {
            if (element.SubmoduleType == type.FullName) return element;
        }

        return null;
    }

    private static SubmoduleMapElement? ElementAround(string path)
    {
        foreach (var element in SubmoduleMap.Instance.Elements)
        {
            if (element.SubmodulePath is { } folder && path.StartsWith(folder, StringComparison.Ordinal)) return element;
        }

        return null;
    }
}

/// <summary>Stands for an editor's project files, which the game does not have: every call is refused.</summary>
public static class SubmoduleMapEditorAdaptor
{
    /// <inheritdoc cref="SubmoduleMap.SubmoduleTypes"/>
    public static Type?[] SubmoduleTypes => throw new InvalidOperationException();

    /// <inheritdoc cref="SubmoduleMap.Contains(Type)"/>
    public static bool Contains(Type type) => throw new InvalidOperationException();

    /// <inheritdoc cref="SubmoduleMap.GetSubmoduleName(Type)"/>
    public static string? GetSubmoduleName(Type type) => throw new InvalidOperationException();

    /// <inheritdoc cref="SubmoduleMap.GetSubmodulePath(Type)"/>
    public static string? GetSubmodulePath(Type type) => throw new InvalidOperationException();

    /// <inheritdoc cref="SubmoduleMap.GetAbsoluteSubmodulePath(Type)"/>
    public static string GetAbsoluteSubmodulePath(Type type) => throw new InvalidOperationException();

    /// <inheritdoc cref="SubmoduleMap.GetSubmoduleType"/>
    public static Type? GetSubmoduleType(string path) => throw new InvalidOperationException();
}
