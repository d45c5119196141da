using System.IO;
using VantoStore;

namespace VantoMoments;

/// <summary>The way to the title's adaptor. Without one, each question logs a warning and gets the answer that keeps moments off.</summary>
public static class MomentsAdaptor
{
    /// <summary>The preference key of the user's opt-in.</summary>
    public const string PrefKeyCanSaveMoments = "MomentsCache.HasUserRequestedMoments";

    /// <summary>What each question logs while there is no adaptor.</summary>
    public const string NoAdaptorWarning = "[Moment] Could not create moment util implementation. Moments will not be set properly";

    private static readonly PerRun<Func<IMomentsAdaptor?>?> s_Factory = new();
    private static readonly PerRun<IMomentsAdaptor?> s_Adaptor = new();
    private static readonly PerRun<string> s_DefaultFolder = new(() => Path.Combine(AppFolders.Data, "Moments"));

    /// <summary>The media types, by extension in lower case with its dot.</summary>
    public static IReadOnlyDictionary<string, string> ContentTypes { get; } = new Dictionary<string, string>
    {
        [".jpg"] = "image/jpeg",
        [".jpeg"] = "image/jpeg",
        [".png"] = "image/png",
        [".tif"] = "image/tiff",
        [".tiff"] = "image/tiff",
        [".svg"] = "image/svg+xml",
        [".gif"] = "image/gif",
        [".avi"] = "video/x-msvideo",
        [".flv"] = "video/x-flv",
        [".mp4"] = "video/mp4",
        [".mpeg"] = "video/mpeg",
        [".mov"] = "video/quicktime",
        [".ogv"] = "video/ogv",
        [".ts"] = "video/MP2T",
        [".3gp"] = "video/3gpp",
        [".webm"] = "video/webm",
        [".wmv"] = "video/x-ms-wmv",
    };

    /// <summary>Makes the adaptor when one is needed; this game sets none.</summary>
    public static ref Func<IMomentsAdaptor?>? CreateMomentsAdaptorImpl => ref s_Factory.Value;

    /// <summary>Where the files lie unless the adaptor says otherwise.</summary>
    public static string DefaultMomentsFolder => s_DefaultFolder.Value;

    /// <summary>Whether the user wants moments to be kept; true until they say no.</summary>
    public static bool HasUserRequestedMoments
    {
        get => Preferences.GetInt(PrefKeyCanSaveMoments, 1) != 0;
        set => Preferences.SetInt(PrefKeyCanSaveMoments, value ? 1 : 0);
    }

    /// <summary>Whether there is an adaptor.</summary>
    public static bool IsMomentsEnabled => MomentsAdaptorImpl is not null;

    /// <inheritdoc cref="IMomentsAdaptor.MomentsFolder"/>
    public static string MomentsFolder => MomentsAdaptorImpl?.MomentsFolder ?? DefaultMomentsFolder;

    /// <inheritdoc cref="IMomentsAdaptor.IsUserSignedIn"/>
    public static bool IsUserSignedIn => MomentsAdaptorImpl?.IsUserSignedIn ?? false;

    /// <inheritdoc cref="IMomentsAdaptor.CanUseMomentsCache"/>
    public static bool CanUseMomentsCache => MomentsAdaptorImpl?.CanUseMomentsCache ?? false;

    /// <inheritdoc cref="IMomentsAdaptor.ReadyToProcessMomentsCache"/>
    public static bool ReadyToProcessMomentsCache => MomentsAdaptorImpl?.ReadyToProcessMomentsCache ?? false;

    /// <inheritdoc cref="IMomentsAdaptor.IsConnectionOkForUpload"/>
    public static bool IsConnectionOkForUpload => MomentsAdaptorImpl?.IsConnectionOkForUpload ?? false;

    /// <summary>The adaptor if there is one, and no warning if not: for those who ask in every frame.</summary>
    internal static IMomentsAdaptor? Installed => s_Adaptor.Value ??= CreateMomentsAdaptorImpl?.Invoke();

    private static IMomentsAdaptor? MomentsAdaptorImpl
    {
        get
        {
            if (s_Adaptor.Value is null && CreateMomentsAdaptorImpl is null) Log.Warning(NoAdaptorWarning);
            return Installed;
        }
    }

    /// <summary>Forgets the adaptor and returns it, so that the next question makes a new one.</summary>
    public static IMomentsAdaptor? ClearMomentsAdaptorImpl()
    {
        (var kept, s_Adaptor.Value) = (s_Adaptor.Value, null);
        return kept;
    }

    /// <inheritdoc cref="IMomentsAdaptor.GetCurrentActivityType"/>
    public static string GetCurrentActivityType() => MomentsAdaptorImpl?.GetCurrentActivityType() ?? "";

    /// <inheritdoc cref="IMomentsAdaptor.GetCurrentActivityId"/>
    public static string GetCurrentActivityId() => MomentsAdaptorImpl?.GetCurrentActivityId() ?? "";

    /// <inheritdoc cref="IMomentsAdaptor.GetProductLine"/>
    public static string GetProductLine() => MomentsAdaptorImpl?.GetProductLine() ?? "";

    /// <inheritdoc cref="IMomentsAdaptor.GetCurrentTopicId"/>
    public static string GetCurrentTopicId() => MomentsAdaptorImpl?.GetCurrentTopicId() ?? "";

    /// <inheritdoc cref="IMomentsAdaptor.GetCurrentAccountId"/>
    public static string GetCurrentAccountId() => MomentsAdaptorImpl?.GetCurrentAccountId() ?? "";

    /// <inheritdoc cref="IMomentsAdaptor.GetCurrentAccountEmail"/>
    public static string GetCurrentAccountEmail() => MomentsAdaptorImpl?.GetCurrentAccountEmail() ?? "";

    /// <inheritdoc cref="IMomentsAdaptor.GetCurrentUserId"/>
    public static string GetCurrentUserId() => MomentsAdaptorImpl?.GetCurrentUserId() ?? "";

    /// <inheritdoc cref="IMomentsAdaptor.GetUploadUrl"/>
    public static string? GetUploadUrl() => MomentsAdaptorImpl?.GetUploadUrl();

    /// <inheritdoc cref="IMomentsAdaptor.GetUploadConfirmUrl"/>
    public static string? GetUploadConfirmUrl(string momentId) => MomentsAdaptorImpl?.GetUploadConfirmUrl(momentId);

    /// <inheritdoc cref="IMomentsAdaptor.GetCurrentWebServerConfig"/>
    public static IAccountWebServerConfig? GetCurrentWebServerConfig() => MomentsAdaptorImpl?.GetCurrentWebServerConfig();

    /// <inheritdoc cref="IMomentsAdaptor.GetCacheConfiguration"/>
    public static MomentsCacheConfiguration? GetCacheConfiguration() => MomentsAdaptorImpl?.GetCacheConfiguration();

    /// <inheritdoc cref="IMomentsAdaptor.OnEnableMomentsCache"/>
    public static void OnEnableMomentsCache() => MomentsAdaptorImpl?.OnEnableMomentsCache();

    /// <inheritdoc cref="IMomentsAdaptor.OnDisableMomentsCache"/>
    public static void OnDisableMomentsCache() => MomentsAdaptorImpl?.OnDisableMomentsCache();

    internal static string ContentTypeOf(string path, string fallback) =>
        ContentTypes.GetValueOrDefault(Path.GetExtension(path).ToLowerInvariant(), fallback);
}
