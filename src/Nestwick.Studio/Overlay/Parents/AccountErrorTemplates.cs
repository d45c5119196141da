/*
 * Makes the view templates for errors in the account and contact flows. Make returns a sketch for
 * each view type and leaves the building to Frames: Note for the strip over a form, Message for a
 * card. The web error gets its words here. PolicyAndTerms adds links and a button to a note, then
 * hands them to the view in Wired.
 */
using VantoStore;
using static Nestwick.Studio.Controls;
using static Nestwick.Studio.Frames;

namespace Nestwick.Studio;

/// <summary>What the account's flows say of an error: a note over the form for a slip, a card for the service's answer.</summary>
internal sealed class AccountErrorTemplates : ViewTemplates
{
    public override IEnumerable<Sketch> Make() =>
    [
        Note<ErrorAccountMissingEmailView>(),
        Note<ErrorAccountInvalidEmailView>(),
        Note<ErrorAccountSignInMissingPasswordView>(),
        Note<ErrorAccountCreationMissingPasswordView>(),
        Note<ErrorAccountDataCollectionView>(),
        Note<ErrorContactUsMissingDescriptionView>(),
        Note<ErrorContactUsMissingQuestionView>(),
        PolicyAndTerms(),
        Message<ErrorAccountWrongCredentialsView>("Alert", titled: false, buttons: 0),
        Message<WebErrorView>("Alert", titled: false, buttons: 0)
            .Wired(view => view.BodyText?.Says("ErrorGenericView.Body.Text", "Something went wrong. Please <b>try again</b>!")),
        Message<ErrorContactUsView>("Letter", titled: false),
        Message<AccountTroubleConnectingFullscreenErrorView>("Cloud", buttons: 2, closes: false),
    ];

    /// <summary>
    /// The extra 48 raises the strip's top from 568 to 520 and leaves its bottom at 696, which
    /// makes room under the body text. The links stand 44 apart, exactly their height, so their tap
    /// areas meet without overlapping.
    /// </summary>
    private static Sketch PolicyAndTerms() => Note<ErrorAccountPolicyAndTermsView>(roomBelow: 48f)
        .Holding(
            Row("Privacy", width: 350f, left: true).Holding(Link(out var privacy, out var privacyText, 19)).Placed(624f, -130f),
            Row("Terms", width: 350f, left: true).Holding(Link(out var terms, out var termsText, 19)).Placed(668f, -130f),
            MainButton(out var agree, out var agreeText).Placed(644f, 190f))
        .Wired(view =>
        {
            const string key = nameof(ErrorAccountPolicyAndTermsView);
            (view.m_PrivacyButton, view.m_TermsButton) = (privacy, terms);
            // Note sets no primary button, so it is added here.
            view.ActionViewBase?.m_PrimaryButton = agree;
            view.BodyText?.MaxFontSize = 24;
            // Without Fault, Says would colour the bold runs in Deep.
            view.BodyText?.Says(
                $"{key}.Body.Text", "Please agree to our <b>Privacy Policy</b> and <b>Terms of Use</b> to continue.", Fault);
            privacyText.Says($"{key}.PrivacyButton.Text", "Privacy Policy");
            termsText.Says($"{key}.TermsButton.Text", "Terms of Use");
            agreeText.Says($"{key}.PrimaryButton.Text", "I agree");
        });
}
