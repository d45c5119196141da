namespace VantoShareInvite;

/// <summary>One platform's maker of invite links.</summary>
public interface IShareInviteUrlPlatform
{
    /// <summary>Asks for the link of a campaign; an empty one means that there is none.</summary>
    void GenerateShareInviteUrl(string? channel, string? campaign, string? oneLinkId = null, Action<string>? completionHandler = null);
}
