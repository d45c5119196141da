/*
 * Supplies the wording of the pitch that SocialShareCoordinator opens ahead of its parental gate;
 * the coordinator sets what closing the view and tapping its primary button do.
 */
using static VantoLocalization.LocalizationUtil;

namespace VantoStore;

/// <summary>Invites a parent to tell a friend of the app.</summary>
[ReferenceableView]
public class SocialShareView : ActionView
{
    protected override string GetTitleText() => GetString("SocialShareView.Title.Text", "Share with a friend");

    protected override string GetBodyText() =>
        GetString("SocialShareView.Body.Text", "Know a family that would love to play too? Send them a link!");

    protected override string GetPrimaryButtonText() => GetString("SocialShareView.PrimaryButton.Text", "Invite friends");
}
