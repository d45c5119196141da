using VantoLocalization;

namespace VantoStore;

/// <summary>What a flow shows while it waits for a server.</summary>
[ReferenceableView]
public class ActivityIndicatorConnectingView : ActivityIndicatorView
{
    protected override string GetTitleText() => LocalizationUtil.GetString("ActivityIndicator.Connecting.Title.Text", "Connecting");
}
