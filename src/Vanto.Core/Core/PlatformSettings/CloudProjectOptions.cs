namespace VantoPlatform;

/// <summary>Names the product's project on the cloud services that deliver content.</summary>
public sealed class CloudProjectOptions : Asset
{
    private const string Tag = $"[{nameof(CloudProjectOptions)}]";

    [Authored] internal string? m_ProjectId;
    [Authored] internal string? m_ProjectName;

    /// <summary>The options of this build, if it has any.</summary>
    public static CloudProjectOptions? Current =>
        PlatformSettingsMultiplexer.Instance?.GetTemplate()?.Get<ProductInfo>()?.CloudProjectOptions;

    /// <summary>The project's id.</summary>
    public string ProjectId { get => m_ProjectId ?? ""; set => m_ProjectId = value; }

    /// <summary>The project's name.</summary>
    public string ProjectName { get => m_ProjectName ?? ""; set => m_ProjectName = value; }

    /// <summary>Checks the options of this build, and logs the outcome.</summary>
    public static bool Validate()
    {
        var error = "no options are set";
        if (Current is { } options && options.IsValid(out error))
        {
            Log.Info($"{Tag} {options.ProjectName} - {options.ProjectId}");
            return true;
        }

        Log.Warning($"{Tag} Validate failed: {error}.");
        return false;
    }

    /// <summary>Whether a text will do as a project's id, and if not, why.</summary>
    public static bool IsValidProjectId(string? projectId, out string? error) => IsGiven(projectId, out error);

    /// <summary>Whether a text will do as a project's name, and if not, why.</summary>
    public static bool IsValidProjectName(string? projectName, out string? error) => IsGiven(projectName, out error);

    /// <summary>Whether both id and name will do, and if not, why.</summary>
    public bool IsValid(out string? error) => IsValidProjectId(m_ProjectId, out error) && IsValidProjectName(m_ProjectName, out error);

    private static bool IsGiven(string? text, out string? error) =>
        (error = string.IsNullOrEmpty(text) ? "cannot be null or empty" : null) is null;
}
