namespace VantoShareInvite;

/// <summary>The platform of a build without a link service: every request fails at once.</summary>
public sealed class ShareInviteUrlAndroidPlatform : IShareInviteUrlPlatform
{
    private Action<string>? m_LinkGeneratedAction;

    public void GenerateShareInviteUrl(
        string? channel, string? campaign, string? oneLinkId = null, Action<string>? completionHandler = null)
    {
        m_LinkGeneratedAction = completionHandler;
        OnLinkGenerated(success: false, "");
    }

    /// <summary>Ends the request under way, with an empty link if it has failed.</summary>
    public void OnLinkGenerated(bool success, string link)
    {
        (var completion, m_LinkGeneratedAction) = (m_LinkGeneratedAction, null);
        completion?.Invoke(success ? link : "");
    }
}
