namespace VantoSocialShare;

/// <summary>Lets the app share itself.</summary>
public static class SocialShareUtil
{
    private static readonly PerRun<ISocialSharePlatform> s_Platform = new(() => new SocialShareMockPlatform());

    /// <summary>Who shares. A desktop has no share sheet, so it is the one that only logs, until a host brings a sheet.</summary>
    public static ref ISocialSharePlatform Platform => ref s_Platform.Value;

    /// <inheritdoc cref="ISocialSharePlatform.SocialShare"/>
    public static void SocialShare(string url, string? text, Action<bool>? completionHandler = null) =>
        Platform.SocialShare(url, text, completionHandler);
}
