namespace VantoSocialShare;

/// <summary>Shares into the log.</summary>
public sealed class SocialShareMockPlatform : ISocialSharePlatform
{
    public void SocialShare(string url, string? text, Action<bool>? completionHandler = null)
    {
        Log.Info($"Social share Mock Platform\nUrl: {url}\nText: {text}");
        completionHandler?.Invoke(true);
    }
}
