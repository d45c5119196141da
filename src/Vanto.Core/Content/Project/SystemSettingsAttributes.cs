using System.Reflection;
using VantoApp.Project;

namespace VantoApp.Content;

/// <summary>Limits an entry of the system's settings screen to composite projects.</summary>
[AttributeUsage(AttributeTargets.All)]
public sealed class iOSCompositeOnlyAttribute : Attribute
{
    /// <summary>Whether this project shows the entry.</summary>
    public bool IsOrblyProject => ProjectInfo.Instance is { IsCompositeProject: true };
}

/// <summary>Limits an entry of the system's settings screen to standalone projects.</summary>
[AttributeUsage(AttributeTargets.All)]
public sealed class iOSStandaloneOnlyAttribute : Attribute
{
    /// <summary>Whether this project shows the entry.</summary>
    public bool IsOrblyProject => ProjectInfo.Instance is { IsStandaloneProject: true };
}

/// <summary>An entry of the system's settings screen, described by a static non-public method.</summary>
[AttributeUsage(AttributeTargets.All)]
public abstract class iOSSettingAttribute<TConfig>(Type type, string configMethodName) : Attribute where TConfig : struct
{
    /// <summary>The class of the method.</summary>
    public Type Type => type;

    /// <summary>The name of the method.</summary>
    public string ConfigMethodName => configMethodName;

    /// <summary>What the method returns; it is asked until that is more than the default.</summary>
    public TConfig Config => field.Equals(default(TConfig)) ? field = Ask() : field;

    private TConfig Ask() =>
        type.GetMethod(configMethodName, BindingFlags.Static | BindingFlags.NonPublic)?.Invoke(null, null) as TConfig? ??
        throw new MissingMethodException(type.FullName, configMethodName);
}

/// <summary>A switch.</summary>
public sealed class iOSToggleSwitchAttribute(Type type, string configMethodName)
    : iOSSettingAttribute<iOSToggleSwitchConfig>(type, configMethodName);

/// <summary>A choice among values.</summary>
public sealed class iOSMultiValueAttribute(Type type, string configMethodName)
    : iOSSettingAttribute<iOSMultiValueConfig>(type, configMethodName);

/// <summary>A group of entries.</summary>
public sealed class iOSSettingsGroupAttribute(Type type, string configMethodName)
    : iOSSettingAttribute<iOSSettingsGroupConfig>(type, configMethodName);

/// <summary>The first value and the title of a switch.</summary>
public record struct iOSToggleSwitchConfig(bool DefaultValue, string? TitleKey, Dictionary<string, string>? TitleLocalization);

/// <summary>The title and the values of a choice.</summary>
public record struct iOSMultiValueConfig(
    string? TitleKey, Dictionary<string, string>? TitleLocalization, Dictionary<string, Dictionary<string, string>>? Values);

/// <summary>The rank and the title of a group.</summary>
public record struct iOSSettingsGroupConfig(int Priority, string? TitleKey, Dictionary<string, string>? TitleLocalization);
