namespace VantoCore.Submodules;

/// <summary>Tells the name and the folder of each module by its marker class.</summary>
public sealed class SubmoduleMap : Asset
{
    [Authored] internal SubmoduleMapElement[] m_Elements = [];

    /// <summary>The packaged map.</summary>
    public static SubmoduleMap Instance =>
        Packaged.Load<SubmoduleMap>("SubmoduleMap") ?? throw new InvalidOperationException("SubmoduleMap not found.");

    /// <summary>Which adaptor answers: always the player's, and it cannot be changed.</summary>
    public static SubmoduleMapMode Mode
    {
        get => SubmoduleMapMode.Player;
        set => throw new InvalidOperationException();
    }

    /// <summary>All modules; where several match, the first counts.</summary>
    public SubmoduleMapElement[] Elements => m_Elements;

    /// <summary>The marker class of each module, in order; null for one that the game does not have.</summary>
    public static Type?[] SubmoduleTypes => SubmoduleMapPlayerAdaptor.SubmoduleTypes;

    /// <summary>Whether a type is the marker class of a module.</summary>
    public static bool Contains(Type type) => SubmoduleMapPlayerAdaptor.Contains(type);

    /// <summary>The name of the module that a type marks, if it marks one.</summary>
    public static string? GetSubmoduleName(Type type) => SubmoduleMapPlayerAdaptor.GetSubmoduleName(type);

    /// <summary>The folder of the module that a type marks, if it marks one.</summary>
    public static string? GetSubmodulePath(Type type) => SubmoduleMapPlayerAdaptor.GetSubmodulePath(type);

    /// <summary>That folder, below the one that holds the game's content.</summary>
    public static string GetAbsoluteSubmodulePath(Type type) => SubmoduleMapPlayerAdaptor.GetAbsoluteSubmodulePath(type);

    /// <summary>The marker class of the first module whose folder an asset path begins with.</summary>
    public static Type? GetSubmoduleType(string path) => SubmoduleMapPlayerAdaptor.GetSubmoduleType(path);

    /// <inheritdoc cref="Contains(Type)"/>
    public static bool Contains<T>() => Contains(typeof(T));

    /// <inheritdoc cref="GetSubmoduleName(Type)"/>
    public static string? GetSubmoduleName<T>() => GetSubmoduleName(typeof(T));

    /// <inheritdoc cref="GetSubmodulePath(Type)"/>
    public static string? GetSubmodulePath<T>() => GetSubmodulePath(typeof(T));

    /// <inheritdoc cref="GetAbsoluteSubmodulePath(Type)"/>
    public static string GetAbsoluteSubmodulePath<T>() => GetAbsoluteSubmodulePath(typeof(T));
}
