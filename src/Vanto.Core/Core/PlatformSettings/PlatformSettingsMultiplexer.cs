using System.Runtime.InteropServices;

namespace VantoPlatform;

/// <summary>The packaged resource that names the settings of each environment and variant. Nothing falls back on another.</summary>
public sealed class PlatformSettingsMultiplexer : Component
{
    private static readonly PerRun<PlatformSettingsMultiplexer?> s_Instance = new();

    [Authored] internal List<PlatformSettingsTemplateDictionary>? m_Environments;

    /// <summary>The packaged multiplexer, if there is one. Once the game quits it is no longer looked for.</summary>
    public static PlatformSettingsMultiplexer? Instance => s_Instance.Value.OrNull()
        ?? (s_Instance.Value = GameLoop.IsQuitting
            ? null : Packaged.Load<PlatformSettingsMultiplexer>(nameof(PlatformSettingsMultiplexer)));

    /// <summary>The settings of this build.</summary>
    public PlatformSettingsTemplate? GetTemplate() => GetTemplate(Environment.Production, PlatformUtil.ActivePlatformVariant);

    /// <summary>The settings of an environment and a variant, if there are any.</summary>
    public PlatformSettingsTemplate? GetTemplate(Environment environment, PlatformVariant? variant) =>
        variant.IsAlive() ? m_Environments?.ElementAtOrDefault((int)environment)[variant] : null;

    /// <summary>This build's first setting of a type.</summary>
    public T? GetTemplateComponent<T>() where T : class =>
        GetTemplateComponent<T>(PlatformEnvironmentUtil.TargetPlatformEnvironment, PlatformUtil.ActivePlatformVariant);

    /// <summary>The same for any environment and variant.</summary>
    public T? GetTemplateComponent<T>(Environment environment, PlatformVariant? variant) where T : class =>
        GetTemplate(environment, variant)?.Get<T>();

    /// <summary>All of this build's settings of a type; null if it has no settings at all.</summary>
    public List<T>? GetAllTemplateComponents<T>() where T : class =>
        GetAllTemplateComponents<T>(PlatformEnvironmentUtil.TargetPlatformEnvironment, PlatformUtil.ActivePlatformVariant);

    /// <summary>The same for any environment and variant.</summary>
    public List<T>? GetAllTemplateComponents<T>(Environment environment, PlatformVariant? variant) where T : class =>
        GetTemplate(environment, variant)?.Object.GetAll<T>();

    /// <summary>Gives a variant its settings in an environment that the list has.</summary>
    public void SetTemplate(Environment environment, PlatformVariant? variant, PlatformSettingsTemplate? template)
    {
        var environments = CollectionsMarshal.AsSpan(m_Environments);
        if ((uint)environment < environments.Length && variant.IsAlive()) environments[(int)environment][variant] = template;
    }
}
