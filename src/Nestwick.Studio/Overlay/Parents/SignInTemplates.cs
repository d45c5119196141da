/*
 * Builds the forms for signing in, creating an account, giving consent, and updating an e-mail
 * address or setting a password. All but Consent start from AccountForm, which supplies the title,
 * the hill and the Return navigation; Consent uses the small Card and adds its own parts. Controls
 * are created through out arguments, many of them straight into the view's fields. The title and
 * the inputs are kept in locals and assigned in Wired, once the tree stands.
 */
using VantoStore;
using static Nestwick.Studio.Controls;
using static Nestwick.Studio.Fields;
using static Nestwick.Studio.Frames;

namespace Nestwick.Studio;

/// <summary>The forms in which a parent signs in or gets an account.</summary>
internal sealed class SignInTemplates : ViewTemplates
{
    /// <summary>
    /// Only the letters get smaller: a Link of this size still has its tap height of 44.
    /// </summary>
    private const int SmallPrint = 19;

    public override IEnumerable<Sketch> Make() => [SignIn(), Creation(), Consent(), UpdateEmail(), SetPassword()];

    /// <summary>
    /// The row with the link and an empty box of the same size share the place at 238, and the view
    /// receives both, so move them together. The e-mail field is added before the password because
    /// Return follows that order. The link at 608 lies on the frame's footer, which is pinned 248
    /// below the middle: 360 + 248 = 608. Moving one without the other would part the link from the
    /// room kept for it.
    /// </summary>
    private static Sketch SignIn()
    {
        var form = AccountForm<AccountSignInView>("Key");
        var view = form.View;
        return form.WithBack(out view.m_BackButton).WithClose(out view.m_CloseButton)
            .Holding(
                Row("Create account").As(out var line)
                    .Holding(Label(out view.m_BodyText), Link(out view.m_CreateAccountButton, out view.m_CreateAccountText)).Placed(238f),
                Box("Spacer", 680f, 44f).As(out var spacer).Placed(238f),
                Email(out var email).Placed(316f),
                Password(out var password).Placed(402f),
                MainButton(out view.m_SignInButton, out view.m_SignInButtonText).Placed(508f),
                Link(out view.m_ForgotPasswordButton, out view.m_ForgotPasswordText).Placed(608f))
            .Wired(view =>
            {
                // The heading was already made by FormFrame; the view only needs the reference.
                view.m_TitleText = form.Title;
                (view.m_CreateAccountRoot, view.m_CreateAccountSpacer) = (line, spacer);
                (view.m_EmailInput, view.m_PasswordInput) = (email, password);
            });
    }

    /// <summary>
    /// The tick box spans -280 to -236 across. The two rows beside it are 600 wide around 82, so
    /// their words start at -218, a gap of 18. The rows stand only 27 apart although each is 44
    /// high; that works because the upper one holds a plain Label, which lets taps through to the
    /// links below. The button sits at 614 instead of 508 to clear these lines.
    /// </summary>
    private static Sketch Creation()
    {
        var form = AccountForm<AccountCreationView>("Key");
        var view = form.View;
        return form.WithBack(out view.m_BackButton).WithClose(out view.m_CloseButton)
            .Holding(
                Row("Sign in").Placed(238f).Holding(
                    Label(out view.m_AlreadyHaveAnAccountText),
                    Link(out view.m_SignInAccountButton, out view.m_AlreadyHaveAnAccountSignInText)),
                Email(out var email).Placed(316f),
                Password(out var password).Placed(402f),
                TickBox(out view.m_FooterPolicyAndTermsToggle).Placed(496f, -258f),
                Row("Lead-in", width: 600f, left: true).Holding(Label(out view.m_FooterTitleText, SmallPrint)).Placed(481f, 82f),
                Row("Documents", spacing: 6f, width: 600f, left: true).Placed(508f, 82f).Holding(
                    Link(out view.m_FooterPrivacyButton, out view.m_FooterPrivacyButtonText, SmallPrint),
                    Label(out view.m_FooterAndText, SmallPrint),
                    Link(out view.m_FooterTermsButton, out view.m_FooterTermsButtonText, SmallPrint)),
                MainButton(out view.m_ContinueButton, out view.m_ContinueButtonText).Placed(614f))
            .Wired(view =>
            {
                view.m_TitleText = form.Title;
                (view.m_EmailInput, view.m_PasswordInput) = (email, password);
            });
    }

    /// <summary>
    /// This view has no AccountFormViewBase, so its parts are added to the root by hand, and they
    /// must exist before the out arguments below write into them.
    /// </summary>
    private static Sketch Consent()
    {
        // Prefixes the string table keys, so renaming the view type changes the keys that are
        // looked up.
        const string key = nameof(AccountDataCollectionView);
        var form = Card<AccountDataCollectionView>("Key");
        form.Root.With(out AccountDataCollectionViewBase parts);
        return form.WithBack(out parts.m_BackButton)
            .Holding(
                Heading(out var title, 40).Placed(236f),
                ConsentStep(
                    out parts.m_ImproveAppToggleStep,
                    $"{key}.ImproveApp.Text",
                    "I agree that my data may be used to improve the app.").Placed(332f),
                ConsentStep(
                    out parts.m_TransferDataToggleStep,
                    $"{key}.TransferData.Text",
                    "I agree that my data may be transferred to another country.").Placed(418f),
                MainButton(out parts.m_ContinueButton, out var label).Placed(530f))
            .Wired(_ =>
            {
                // The title and the button's label are not handed to the parts, so their words are
                // set here.
                title.Says($"{key}.Title.Text", "Your data");
                label.Says($"{key}.ContinueButton.Text", "Continue");
            });
    }

    /// <summary>The words take the tap as well as the box.</summary>
    private static Sketch ConsentStep(out ToggleStep step, string key, string english)
    {
        // Shared by the box, the words and the step's default text height, which have to agree.
        const float height = 44f;
        // A lambda cannot capture an out parameter, so the callback below uses this second
        // reference to the same step.
        var made = step = new() { m_DefaultTextHeight = height };
        // The clear image gives the button a surface over the full 560, since the words let taps
        // through. In Placed, 360 means the middle of the box, and -258 puts the tick box flush
        // with its left edge. The words take the right 498, which leaves 560 - 498 - 44 = 18
        // between them.
        return Box("Consent", 560f, height).With<CanvasImage>(image => image.Color = Rgba.Clear)
            .Holding(
                TickBoxWithMark(out made.m_ToggleSceneObject).Placed(360f, -258f),
                Thing("Words").With<CanvasRect>(area => area.Pin(CanvasAlignment.UpperRight, new(498f, height)))
                    .With(out CanvasText words, words => Style(words, SmallPrint, OverlayParts.QuietInk)))
            .With<CanvasButton>(button =>
            {
                // Has to come first: it sets up the LocalizedTextComponent that the next line
                // reads.
                words.Says(key, english);
                (made.m_ToggleButton, made.m_LocalizedTextComponent) = (button, words.Get<LocalizedTextComponent>());
            });
    }

    /// <summary>
    /// The text above is two lines high, so the field stands at 372 and not at 316. The link at 608
    /// again matches the footer.
    /// </summary>
    private static Sketch UpdateEmail()
    {
        var form = AccountForm<AccountMigrationUpdateEmailView>("Letter");
        var view = form.View;
        return form.WithBack(out view.m_BackButton)
            .Holding(
                TwoQuietLines(out view.m_BodyText),
                Email(out var email).Placed(372f),
                MainButton(out view.m_ContinueButton, out view.m_ContinueButtonText).Placed(508f),
                Link(out view.m_UseDifferentAccountButton, out view.m_UseDifferentAccountButtonText).Placed(608f))
            .Wired(view => (view.m_TitleText, view.m_EmailInput) = (form.Title, email));
    }

    /// <summary>
    /// With no tick box here, the small print is centred: a Label alone, and under it a Row without
    /// left alignment.
    /// </summary>
    private static Sketch SetPassword()
    {
        var form = AccountForm<AccountMigrationSetPasswordView>("Key");
        var view = form.View;
        return form.WithBack(out view.m_BackButton)
            .Holding(
                TwoQuietLines(out view.m_BodyText),
                Password(out var password).Placed(372f),
                Label(out view.m_FooterTitleText, SmallPrint).Placed(481f),
                Row("Documents", spacing: 6f).Placed(508f).Holding(
                    Link(out view.m_PrivacyPolicyButton, out view.m_PrivacyText, SmallPrint),
                    Label(out view.m_AndText, SmallPrint),
                    Link(out view.m_TermsOfUseButton, out view.m_TermsOfUseText, SmallPrint)),
                MainButton(out view.m_ContinueButton, out view.m_ContinueText).Placed(614f))
            .Wired(view => (view.m_TitleText, view.m_PasswordInput) = (form.Title, password));
    }

    /// <summary>
    /// Runs from 220 to 296, between the title and a field whose top is at 340. Longer translations
    /// shrink from 24 to as little as 14.
    /// </summary>
    private static Sketch TwoQuietLines(out CanvasText text) => Words(out text, 24, 680f, 76f, OverlayParts.QuietInk).Placed(258f);
}
