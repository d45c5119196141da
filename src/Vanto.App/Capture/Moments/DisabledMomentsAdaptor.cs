/*
 * Answers the moments' questions with false, null or an empty string and ignores both notices;
 * only the folder is a real value, the shared default.
 */
using VantoStore;

namespace VantoMoments;

/// <summary>Keeps moments off without the warnings that a missing adaptor causes.</summary>
public sealed class DisabledMomentsAdaptor : IMomentsAdaptor
{
    public string MomentsFolder => MomentsAdaptor.DefaultMomentsFolder;

    public bool IsUserSignedIn => false;

    /// <summary>
    /// While this is false, MomentsCache.Instance creates no object, so a save finds none on which
    /// to start a pass.
    /// </summary>
    public bool CanUseMomentsCache => false;

    public bool ReadyToProcessMomentsCache => false;

    public bool IsConnectionOkForUpload => false;

    public string GetCurrentActivityType() => "";

    public string GetCurrentActivityId() => "";

    public string GetProductLine() => "";

    public string GetCurrentTopicId() => "";

    public string GetCurrentAccountId() => "";

    public string GetCurrentAccountEmail() => "";

    public string GetCurrentUserId() => "";

    public string? GetUploadUrl() => "";

    public string? GetUploadConfirmUrl(string momentId) => "";

    public IAccountWebServerConfig? GetCurrentWebServerConfig() => null;

    /// <summary>
    /// Null makes the cache keep its packaged settings unchanged.
    /// </summary>
    public MomentsCacheConfiguration? GetCacheConfiguration() => null;

    public void OnEnableMomentsCache() { }

    public void OnDisableMomentsCache() { }
}
