using static VantoLocalization.LocalizationUtil;

namespace VantoStore;

/// <summary>Invites a parent to move to an account.</summary>
[ReferenceableView]
public class AccountCreatePitchView : ActionView
{
    protected override string GetTitleText() => GetString("AccountCreatePitchView.Title.Text", "We've made a few upgrades");

    protected override string GetBodyText() => GetString(
        "AccountCreatePitchView.Body.Text", "Please update your account details to unlock new\nfeatures - like subscription sharing!");

    protected override string GetPrimaryButtonText() => GetString("AccountCreatePitchView.PrimaryButton.Text", "Update now");
}

/// <summary>The same, on a template that cannot be closed.</summary>
[ReferenceableView]
public class AccountCreatePitchForcedView : AccountCreatePitchView;
