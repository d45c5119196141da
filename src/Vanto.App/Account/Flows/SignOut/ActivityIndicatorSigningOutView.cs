using VantoLocalization;

namespace VantoStore;

/// <summary>What shows while the service is told of a sign-out.</summary>
[ReferenceableView]
public class ActivityIndicatorSigningOutView : ActivityIndicatorView
{
    protected override string GetTitleText() => LocalizationUtil.GetString("ActivityIndicator.SigningOut.Title.Text", "Signing Out");
}
