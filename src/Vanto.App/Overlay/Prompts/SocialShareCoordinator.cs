using VantoLocalization;
using VantoShareInvite;
using VantoSocialShare;

namespace VantoStore;

/// <summary>The flow that invites a parent to share the app: the pitch, the gate, and then the system's share sheet.</summary>
public class SocialShareCoordinator : Coordinator
{
    private const string GateContext = "ShareScreen";

    /// <summary>Whether each invitation gets a link of its own.</summary>
    public static bool IsShareInviteUrlGenerationEnabled => StorePrefs.Available?.SocialSharePrefs.IsShareInviteGenerationEnabled ?? true;

    /// <summary>The link that is shared otherwise.</summary>
    public static string DefaultShareInviteUrl => StorePrefs.Available?.SocialSharePrefs.DefaultShareInviteUrl ?? "";

    /// <summary>The channel of such a link.</summary>
    public string? ShareInviteUrlChannel { get; set; }

    /// <summary>The id of such a link; without one, the default link is shared.</summary>
    public string? ShareInviteUrlOneLinkId { get; set; }

    /// <summary>Whether a sentence goes with the link.</summary>
    public bool IncludeText { get; set; }

    /// <summary>The campaign of such a link.</summary>
    public string? Campaign { get; set; }

    /// <summary>Runs when the flow ends with nothing shared.</summary>
    public Action? CloseAction { get; set; }

    /// <summary>Runs when the link was shared.</summary>
    public Action? SuccessAction { get; set; }

    /// <summary>Shares a link to the app, and tells whether that was done. Only an http or https link is ever handed on.</summary>
    public static void SocialShare(
        string? campaign, bool includeText, Action<bool>? completionHandler, string? channel = null, string? oneLinkId = null)
    {
        if (!IsShareInviteUrlGenerationEnabled || string.IsNullOrEmpty(oneLinkId)) Share(DefaultShareInviteUrl);
        else ShareInviteUrlUtil.GenerateShareInviteUrl(channel, campaign, oneLinkId, Share);

        void Share(string? url)
        {
            if (Uri.TryCreate(url, UriKind.Absolute, out var link) && link.Scheme is "http" or "https")
            {
                var text = LocalizationUtil.GetString("SocialShare.Body.Text", "Our kids love playing with the Vanto apps!");
                SocialShareUtil.SocialShare(url, includeText ? text : "", Report);
                return;
            }

            if (!string.IsNullOrEmpty(url)) Log.Warning("Refused to share a link that is neither http nor https.", StoreContext.Store);
            Report(false);
        }

        void Report(bool isSuccess)
        {
            TrackResult(isSuccess);
            completionHandler?.Invoke(isSuccess);
        }
    }

    protected override IEnumerator RunImpl()
    {
        var pitch = CreateSocialSharePitch(Declining(OnSocialShareClose), OnSocialShareContinue);
        CoordinatorRunner?.OpenView(pitch, animated: true, keepPrevious: false);
        yield break;
    }

    /// <summary>The invitation was taken up.</summary>
    protected virtual void OnSocialShareContinue()
    {
        if (StoreFactory?.CreateCoordinator<ParentalLockCoordinator>(GateContext) is not { } gate) return;
        gate.PassAction = OnParentalLockPass;
        gate.FailAction = OnParentalLockFail;
        gate.CancelAction = Declining(OnParentalLockCancel);
        CoordinatorRunner?.RunNext(gate);
    }

    /// <summary>The pitch was closed.</summary>
    protected virtual void OnSocialShareClose() => CloseAction?.Invoke();

    /// <summary>The gate was passed; it stays in sight until the share sheet has answered.</summary>
    protected virtual void OnParentalLockPass() =>
        SocialShare(Campaign, IncludeText, OnSocialShareComplete, ShareInviteUrlChannel, ShareInviteUrlOneLinkId);

    /// <summary>The gate got a wrong answer, and stays open for another.</summary>
    protected virtual void OnParentalLockFail() { }

    /// <summary>The gate was left.</summary>
    protected virtual void OnParentalLockCancel() => CloseAction?.Invoke();

    /// <summary>The link was shared.</summary>
    protected virtual void OnSocialShareSuccess() => SuccessAction?.Invoke();

    /// <summary>It was not.</summary>
    protected virtual void OnSocialShareFail() => CloseAction?.Invoke();

    /// <summary>The pitch.</summary>
    protected virtual IViewLoader? CreateSocialSharePitch(Action closeAction, Action continueAction)
    {
        var loader = StoreFactory?.CreateViewLoader<SocialShareView>();
        loader?.OnViewDidLoadAction = view => (view.CloseAction, view.PrimaryAction) = (closeAction, continueAction);
        return loader;
    }

    private static void TrackResult(bool isShared) =>
        StoreAnalytics.TrackEvent(StoreAnalytics.SocialShareResult, new() { ["Status"] = isShared ? "Yes" : "No" });

    private static Action Declining(Action outcome) => () =>
    {
        TrackResult(isShared: false);
        outcome();
    };

    private void OnSocialShareComplete(bool isSuccess)
    {
        if (isSuccess) OnSocialShareSuccess();
        else OnSocialShareFail();
    }
}
