namespace VantoSocialShare;

/// <summary>One platform's share sheet.</summary>
public interface ISocialSharePlatform
{
    /// <summary>Offers a link and a text for sharing, and reports whether they were shared.</summary>
    void SocialShare(string url, string? text, Action<bool>? completionHandler = null);
}
