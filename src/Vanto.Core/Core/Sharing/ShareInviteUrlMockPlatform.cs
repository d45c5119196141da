namespace VantoShareInvite;

/// <summary>Logs the request, and answers with the maker's own page.</summary>
public sealed class ShareInviteUrlMockPlatform : IShareInviteUrlPlatform
{
    private const string MakersPage = "https://vanto.example/";

    public void GenerateShareInviteUrl(
        string? channel, string? campaign, string? oneLinkId = null, Action<string>? completionHandler = null)
    {
        Log.Info($"GenerateShareInviteUrl Mock Platform\nChannel: {channel}\nCampaign: {campaign}");
        completionHandler?.Invoke(MakersPage);
    }
}
