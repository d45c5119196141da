using System.Reflection;

namespace Chumlo;

/// <summary>Reads the themes off Chumlo's descriptor class by name, since only that title's own build has them.</summary>
public static class ContentInfoProxy
{
    private const BindingFlags Offered = BindingFlags.Public | BindingFlags.Static;

    private static readonly PerRun<Type?> s_Type = new(() => GameTypes.Assemblies.SelectMany(assembly => assembly.GetTypes())
        .FirstOrDefault(type => type.Namespace == nameof(Chumlo) && type.IsSubclassOf(typeof(VantoApp.Content.ContentInfo))));

    /// <summary>The descriptor class, if there is one.</summary>
    public static Type? ContentInfoType { get => s_Type.Value; internal set => s_Type.Value = value; }

    /// <summary>Whether that class has all five settings.</summary>
    public static bool AppThemeIsSupported => AppPref_Key_AppTheme is not null && AppTheme_Default is not null
        && AppTheme_Original is not null && AppTheme_ChineseNewYear is not null && AppTheme_Easter is not null;

    /// <summary>The preference key of the chosen theme.</summary>
    public static string? AppPref_Key_AppTheme => GetField(nameof(AppPref_Key_AppTheme)) as string;

    /// <summary>What is stored there for the theme that follows the calendar.</summary>
    public static string? AppTheme_Default => GetField(nameof(AppTheme_Default)) as string;

    /// <summary>What is stored there for the plain theme.</summary>
    public static string? AppTheme_Original => GetField(nameof(AppTheme_Original)) as string;

    /// <summary>What is stored there for Chinese New Year.</summary>
    public static string? AppTheme_ChineseNewYear => GetField(nameof(AppTheme_ChineseNewYear)) as string;

    /// <summary>What is stored there for Easter.</summary>
    public static string? AppTheme_Easter => GetField(nameof(AppTheme_Easter)) as string;

    /// <summary>Whether the class says that it is Chinese New Year.</summary>
    public static bool IsChineseNewYear => GetProperty(nameof(IsChineseNewYear)) is true;

    /// <summary>Whether the class says that it is Easter.</summary>
    public static bool IsEaster => GetProperty(nameof(IsEaster)) is true;

    /// <summary>The value of one of its public static fields, if it has that.</summary>
    public static object? GetField(string name) => ContentInfoType?.GetField(name, Offered)?.GetValue(null);

    /// <summary>The value of one of its public static properties, if it has that.</summary>
    public static object? GetProperty(string name) => ContentInfoType?.GetProperty(name, Offered)?.GetValue(null);
}
