/*
 * Plays the title's part in the moments feature for tests. The constructor puts the new object
 * into the static MomentsAdaptor factory, so whoever calls that factory afterwards gets this same
 * object back. A test steers it through the settable properties, which the methods read at each
 * call, so a change made halfway through a test shows in the next answer.
 */
using VantoMoments;
using VantoStore;

namespace Tests.Capture;

/// <summary>The adaptor of a title that has moments, with somebody signed in. Making one installs it.</summary>
public sealed class TestMoments : IMomentsAdaptor
{
    /// <summary>
    /// The factory is static: a second instance takes over from the first for later calls.
    /// </summary>
    public TestMoments() => MomentsAdaptor.CreateMomentsAdaptorImpl = () => this;

    public string AccountId { get; set; } = "family";

    public string Address { get; set; } = "";

    public IAccountWebServerConfig? Tokens { get; set; }

    public MomentsCacheConfiguration? Settings { get; set; }

    public string MomentsFolder => MomentsAdaptor.DefaultMomentsFolder;

    public bool IsUserSignedIn => true;

    public bool CanUseMomentsCache => true;

    public bool ReadyToProcessMomentsCache => true;

    public bool IsConnectionOkForUpload { get; set; }

    public string GetCurrentActivityType() => "play";

    public string GetCurrentActivityId() => "play-1";

    public string GetProductLine() => "school";

    public string GetCurrentTopicId() => "garden";

    public string GetCurrentAccountId() => AccountId;

    public string GetCurrentAccountEmail() => "parent@example.com";

    public string GetCurrentUserId() => "child";

    public string GetUploadUrl() => $"{Address}/moments?signature=s3cret";

    /// <summary>
    /// Escaping keeps a slash or a space in the id within one path segment.
    /// </summary>
    public string GetUploadConfirmUrl(string momentId) => $"{Address}/moments/{Uri.EscapeDataString(momentId)}";

    public IAccountWebServerConfig? GetCurrentWebServerConfig() => Tokens;

    public MomentsCacheConfiguration? GetCacheConfiguration() => Settings;

    public void OnEnableMomentsCache() { }

    public void OnDisableMomentsCache() { }
}
