namespace VantoShareInvite;

/// <summary>Gets the links with which players invite others.</summary>
public static class ShareInviteUrlUtil
{
    private static readonly PerRun<IShareInviteUrlPlatform> s_Platform = new(() => new ShareInviteUrlMockPlatform());

    /// <summary>Who makes the links; on a desktop, the one that only logs.</summary>
    public static ref IShareInviteUrlPlatform Platform => ref s_Platform.Value;

    /// <summary>Whether a link may be asked for, which it always may.</summary>
    public static bool IsShareInviteUrlGenerationAvailable => true;

    /// <inheritdoc cref="IShareInviteUrlPlatform.GenerateShareInviteUrl"/>
    public static void GenerateShareInviteUrl(
        string? channel, string? campaign, string? oneLinkId = null, Action<string>? completionHandler = null) =>
        Platform.GenerateShareInviteUrl(channel, campaign, oneLinkId, completionHandler);
}
