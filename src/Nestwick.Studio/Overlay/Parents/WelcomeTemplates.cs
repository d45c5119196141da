/*
 * Builds the cards that surround the account forms, and Make lists them in one sequence. Plain
 * ones are a Message with at most a few changes in Wired, while GettingStarted and Completed lay
 * out a Card by hand because their views have fields of their own for the buttons and texts.
 * KeepLines is shared by the cards whose body brings its own line breaks.
 */
using VantoStore;
using VantoUI;
using static Nestwick.Studio.Controls;
using static Nestwick.Studio.Frames;

namespace Nestwick.Studio;

/// <summary>The cards before and after the account's forms: welcomes, invitations, questions and greetings.</summary>
internal sealed class WelcomeTemplates : ViewTemplates
{
    public override IEnumerable<Sketch> Make() =>
    [
        GettingStarted<AccountGettingStartedView>(hasLeadIn: true),
        GettingStarted<AccountKnownUserGettingStartedView>(hasLeadIn: false),
        Message<AccountWelcomeBackView>("Done", closes: false),
        Message<AccountCreatePitchView>("Download").Wired(view => KeepLines(view.BodyText)),
        Message<AccountCreatePitchForcedView>("Download", closes: false).Wired(view => KeepLines(view.BodyText)),
        AlreadyExists(),
        Confirmation(),
        Completed(),
    ];

    /// <summary>For a text with line breaks of its own: it shrinks rather than break again.</summary>
    private static void KeepLines(CanvasText? text)
    {
        text?.Wraps = false;
        // Only the width changes; the height stays as the card set it. With a null text, neither
        // assignment happens and the right side is not evaluated.
        text?.Area.SizeDelta = text.Area.SizeDelta with { X = 640f };
    }

    /// <summary>
    /// Serves two views, the second of which derives from the first, so both have the fields filled
    /// here.
    /// </summary>
    private static Sketch GettingStarted<T>(bool hasLeadIn) where T : AccountGettingStartedView
    {
        var card = Card<T>("Heart");
        var (view, line) = (card.View, Row("Line"));
        // The lead-in has to be added before the link to stand ahead of it in the row. Without it,
        // this method leaves the view's field for that text unset.
        if (hasLeadIn) line.Holding(Label(out view.m_AlreadyHaveAnAccountText));
        return card
            .Holding(
                Picture("Logo", 420f, 180f).As(out var name).Placed(306f),
                MainButton(out view.m_GetStartedButton, out view.m_GetStartedButtonText).Placed(472f),
                line.Holding(Link(out view.m_AlreadyHaveAnAccountButton, out view.m_AlreadyHaveAnAccountSignInText)).Placed(562f))
            .Wired(view => view.m_LocalizedTitleMeshGraphic = name.Get<MeshGraphic>());
    }

    private static Sketch AlreadyExists() => Message<AccountAlreadyExistsView>("Key", buttons: 2, closes: false).Wired(view =>
    {
        // The keys follow the class name, so renaming the class also changes which translations
        // are looked up.
        const string key = nameof(AccountAlreadyExistsView);
        view.TitleText?.Says($"{key}.Title.Text", "You already have an account");
        view.PrimaryButtonText?.Says($"{key}.PrimaryButton.Text", "Sign in");
        view.SecondaryButtonText?.Says($"{key}.SecondaryButton.Text", "Contact us");

        // The view fills the address in; left to itself, the label would put "{0}" back.
        view.BodyText?.Says($"{key}.Body.Text", "There is already a Vanto account for <b>{0}</b>.");
        view.BodyText?.Get<LocalizedTextComponent>()?.m_ExecutionMode = LocalizedTextComponent.ExecutionMode.Manual;
    });

    private static Sketch Confirmation()
    {
        var card = Message<AccountSingleSignOnConfirmationView>("Key", buttons: 2, closes: false);
        card.Root.Holding(Footer().As(out var footer)).With<AccountFormViewBase>(parts =>
        {
            // The hill is found by its name among the card's parts; if it were renamed, this field
            // would silently stay null.
            parts.m_FormBottomMeshGraphic = parts.Transform.Find("Hill")?.Object.Get<CanvasRect>();
            (parts.m_FooterArea, parts.m_PrimaryVerticalLayoutGroup) = (footer.Get<CanvasRect>(), card.Card.Object.Get<CanvasRect>());
        });
        return card;
    }

    /// <summary>
    /// The body is made 580 wide and 150 high, but KeepLines then sets the width to 640, so
    /// changing the 580 here does not change the final width.
    /// </summary>
    private static Sketch Completed()
    {
        var card = Card<AccountMigrationCompletedView>("Done");
        var view = card.View;
        return card
            .Holding(
                Heading(out view.m_TitleText, 40).Placed(236f),
                Words(out view.m_BodyText, 28, 580f, 150f).Placed(348f),
                MainButton(out view.m_PlayNowButton, out view.m_PlayNowText).Placed(510f))
            .Wired(view => KeepLines(view.m_BodyText));
    }
}
