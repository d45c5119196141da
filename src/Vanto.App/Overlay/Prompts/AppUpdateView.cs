/*
 * Supplies the title, body and button wording of an ActionView prompt about a newer version; each
 * text is looked up by key, with the English words passed as default.
 */
using static VantoLocalization.LocalizationUtil;

namespace VantoStore;

/// <summary>Says that there is a newer version of the app.</summary>
[ReferenceableView]
public class AppUpdateView : ActionView
{
    protected override string GetTitleText() => GetString("AppUpdateView.Title.Text", "Update available!");

    protected override string GetBodyText() => GetString("AppUpdateView.Body.Text", "Download the newest version of Vanto Orbly.");

    protected override string GetPrimaryButtonText() => GetString("AppUpdateView.PrimaryButton.Text", "Update now");
}
