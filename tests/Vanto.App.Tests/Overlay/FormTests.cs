/*
 * Drives a form of e-mail, password and notes fields with simulated keys, frames and screen
 * keyboards, and checks focus, validation colours, content shift and field growth. The constructor
 * builds the form with its view inactive, then switches it on and runs one frame, so each test
 * starts from a live form with nothing focused by the test. Tests mostly go through Enter, which
 * focuses a field and types into it, then step frames until a delay or slide has ended. The form's
 * focus actions write "gained" and "lost" into m_Calls, and Shift reads how far the content has
 * moved.
 */
using VantoStore;
using static VantoStore.FormInputNavigation;

namespace Tests.Overlay;

public sealed class FormTests : GameTest
{
    /// <summary>
    /// Three distinct colours, so that the tint alone tells whether a field is at rest, focused or
    /// marked as wrong.
    /// </summary>
    private static readonly Rgba s_Rest = Rgba.White, s_Edited = new(0f, 1f, 0f), s_Wrong = new(1f, 0f, 0f);

    private readonly List<string> m_Calls = [];
    private readonly FormInputNavigation m_Form;
    private readonly FormEmailInput m_Email;
    private readonly FormPasswordInput m_Password;
    private readonly FormTextAreaInput m_Notes;

    public FormTests()
    {
        var view = TestCanvas.Overlay(new(640f, 360f)).Child<View>();
        // Inactive while the fields are built and wired up; it is switched on once the references
        // and focus actions are in place.
        view.Object.SetActive(false);
        m_Form = view.Child<FormInputNavigation>();
        m_Form.m_ShiftContentContainer = m_Form.Get<CanvasRect>();
        (m_Email, m_Password) = (Input<FormEmailInput>(0f), Input<FormPasswordInput>(-50f));
        m_Password.m_ShowPasswordButton = m_Password.Child<CanvasButton>();
        // The minimum height of 40 equals the height Input gives the field, and it is the floor
        // that the growth test expects back once the text is gone.
        m_Notes = Input<FormTextAreaInput>(-100f);
        m_Notes.InputField.IsMultiline = m_Notes.m_GrowWithTextVertical = true;
        m_Notes.m_LayoutElement = m_Notes.Object.Author<LayoutHint>(hint => hint.Height = new(Min: 40f));
        // With this off, Return stays in the notes and adds a line, which the growth test depends
        // on.
        m_Notes.m_NavigateToNextItemOnEnter = false;
        m_Form.FormFocusGainedAction = () => m_Calls.Add("gained");
        m_Form.FormFocusLostAction = () => m_Calls.Add("lost");
        view.Object.SetActive(true);
        Host.Step();
    }

    /// <summary>
    /// Zero while the form is at rest; the form itself is the container that moves.
    /// </summary>
    private float Shift => m_Form.m_ShiftContentContainer!.AnchoredPosition.Y;

    /// <summary>
    /// In the first row the address is valid, so "12345" lands in the password; with five
    /// characters that one is invalid and the second Return goes nowhere. In the second row the
    /// address has no top-level domain, so the digits are appended to it, and "robin@example12345"
    /// still holds the focus.
    /// </summary>
    [Theory]
    [InlineData("robin@example.com", "", "12345", "12345")]
    [InlineData("robin@example", "12345", "", "")]
    public void Return_goes_on_from_a_valid_field_and_stays_in_one_that_is_not(string email, string added, string first, string second)
    {
        Enter(m_Email, email);

        for (var i = 0; i < 2; i++)
        {
            Host.Press(i == 0 ? KeyboardKey.Return : KeyboardKey.KeypadEnter);
            // Moving on takes a short pause, and these frames let it pass before anything is
            // typed.
            Host.Step(15);
            if (i == 0) Host.Type("12345");
            Host.Step();
            Assert.Equal(i == 0 ? first : second, m_Password.InputText);
        }

        Assert.Equal(email + added, m_Email.InputText);
        Assert.False(m_Notes.IsItemFocused);
    }

    [Fact]
    public void What_is_typed_right_after_Return_all_arrives_in_the_next_field()
    {
        Enter(m_Email, "robin@example.com");

        Host.Press(KeyboardKey.Return);
        // One letter a frame with no wait after Return: 32 letters take 32 frames, well beyond the
        // 15 that the test above allows for the move. Letters typed during the pause must
        // therefore be kept for the password and not end up in the address.
        foreach (var letter in "a secret that outlasts the pause")
        {
            Host.Type($"{letter}");
            Host.Step();
        }

        Assert.Equal(("robin@example.com", "a secret that outlasts the pause"), (m_Email.InputText, m_Password.InputText));
    }

    [Fact]
    public void A_form_that_is_hidden_between_two_fields_gives_the_keyboard_back()
    {
        Enter(m_Email, "robin@example.com");
        Host.Press(KeyboardKey.Return);
        // Three frames are too few for the move to finish, so the form is hidden while the next
        // field is still due to take the keyboard.
        Host.Step(3);

        m_Form.Object.SetActive(false);

        Assert.Null(Typing.Owner);
    }

    [Theory]
    [InlineData(TypingKind.Email, "robin@example.com")]
    [InlineData(TypingKind.Password, " robin@example.com  ")]
    public void Only_an_address_is_typed_and_pasted_without_the_blanks_around_it(TypingKind kind, string entered)
    {
        (m_Email.InputField.Expects, Host.Clipboard) = (kind, " robin@example.com \n");

        // The paste is queued before the field has the focus, and Enter adds a blank before it
        // steps, so both arrive in that order. A password keeps the pasted blanks and the typed
        // one, giving two at its end, and loses just the line break.
        Host.Type(EditKey.Paste);
        Enter(m_Email, " ");

        Assert.Equal(entered, m_Email.InputText);
    }

    [Fact]
    public void Header_scrolling_and_a_follower_make_way_while_the_form_has_the_focus_and_come_back()
    {
        ScreenKeyboard.Pretended = new(200f);
        var (scroll, follower) = (m_Form.Child<CanvasScrollView>(), m_Form.Child<CanvasRect>());
        m_Form.Object.Author<DisableScrollOnFormFocus>(it => (it.m_FormInputNavigation, it.m_ScrollRect) = (m_Form, scroll));
        var header = m_Form.Child<CollapsibleHeader>(300f, 60f, new(7f, -20f));
        header.m_FormNavigation = m_Form;
        m_Form.m_AdditionalUpAnimation = follower.Object.Author<AnimateToTopOfKeyboard>(up => up.m_AnimationTarget = follower);
        m_Form.m_AdditionalDownAnimation =
            follower.Object.Author<AnimateToNormalizedY>(down => (down.m_AnimationTarget, down.m_TargetY) = (follower, 0.25f));
        Host.Step();

        Enter(m_Email, "");
        Host.Step(40);
        // The header has moved up to 60, its own height, and keeps its x of 7. The keyboard covers
        // 100 of the 360 units, so its top is at -180 + 100 = -80 from the middle of the canvas.
        Assert.Equal((false, new(7f, 60f), -80f), (scroll.Enabled, header.Area.AnchoredPosition, follower.Transform.LocalPosition.Y));

        m_Email.ForceDeactivateItem();
        Host.Step(60);
        // The follower's 90 is a quarter of the canvas height of 360, from m_TargetY; the header
        // is back at the place it was created with.
        Assert.Equal((true, new(7f, -20f), 90f), (scroll.Enabled, header.Area.AnchoredPosition, follower.Transform.LocalPosition.Y));
    }

    [Fact]
    public void A_field_is_marked_a_moment_after_it_is_left_unless_the_focus_comes_back()
    {
        Enter(m_Email, "robin@");
        m_Email.ForceDeactivateItem();
        // Coming back within the same frame cancels the pending loss: no mark appears even after
        // 30 frames, and m_Calls gets a second "gained" without a "lost" between them.
        m_Email.ForceActivateItem();
        Host.Step(30);
        Assert.Equal((true, s_Edited), (m_Email.IsItemFocused, m_Email.m_TintGraphics[0]!.Color));

        m_Email.ForceDeactivateItem();
        Host.Step(10);
        Assert.Equal((false, s_Edited), (m_Email.IsItemFocused, m_Email.m_TintGraphics[0]!.Color));
        // The mark falls between the 10th and the 14th frame after leaving, so both step counts
        // must be adapted if the delay changes.
        Host.Step(4);
        Assert.Equal((s_Wrong, s_Wrong), (m_Email.m_TintGraphics[0]!.Color, m_Email.InputField.TextElement!.Color));
        Assert.Equal(["gained", "gained", "lost"], m_Calls);

        m_Email.ResetValidationHighlightState();
        Assert.Equal(s_Rest, m_Email.m_TintGraphics[0]!.Color);
    }

    [Fact]
    public void A_password_of_six_characters_will_do_and_its_button_shows_and_hides_it()
    {
        Enter(m_Password, "secre");
        Assert.False(m_Password.IsItemValid);
        // Enter appends, so the field now holds "secret", the sixth character making it valid.
        Enter(m_Password, "t");
        Assert.True(m_Password.IsItemValid);

        // Each pass checks first and clicks afterwards: hidden at the start, readable after one
        // click, hidden again after two.
        foreach (var shows in new[] { false, true, false })
        {
            Assert.Equal(shows, m_Password.InputField.TextElement!.Text.StartsWith("secret"));
            m_Password.m_ShowPasswordButton!.Clicked.Raise();
        }
    }

    /// <summary>The canvas is 360 high, the keyboard 100, the padding on top 10 and that of the entry 5; the field is 40 high.</summary>
    [Theory]
    [InlineData(KeyboardOpenAlignment.Top, 200f, 50f - 55f)]
    [InlineData(KeyboardOpenAlignment.Center, 200f, 50f - 150f)]
    [InlineData(KeyboardOpenAlignment.Bottom, 200f, 50f - 245f)]
    [InlineData(KeyboardOpenAlignment.Center, 0f, 0f)]
    public void The_form_slides_for_a_keyboard_and_back_once_the_focus_has_left(KeyboardOpenAlignment alignment, float pixels, float shift)
    {
        ScreenKeyboard.Pretended = pixels > 0f ? new(pixels) : null;
        // The 50 in the expected shifts cancels the field's y of -50. The rest fits the 260 units
        // above the keyboard: 55 is 10 + 5 + 40, 245 is 260 - 10 - 5, and 150 lies halfway
        // between.
        m_Form.m_TopPadding = 10f;
        (m_Form.m_FormNavigationItems[1].Alignment, m_Form.m_FormNavigationItems[1].Padding) = (alignment, 5);

        Enter(m_Email, "");
        // Going straight from one field to the next must not count as leaving the form, hence no
        // "lost" below.
        Enter(m_Password, "");
        Host.Step(30);
        Assert.Equal(shift, Shift, 1e-2f);
        Assert.DoesNotContain("lost", m_Calls);

        m_Password.ForceDeactivateItem();
        Host.Step(35);
        Assert.Equal(0f, Shift);
    }

    [Fact]
    public void A_form_that_is_forced_down_or_hidden_is_down_at_once_and_stays()
    {
        ScreenKeyboard.Pretended = new(200f);
        Enter(m_Notes, "a");
        Host.Step(5);
        // Called after five frames, while the slide may still be under way. Typing on in the same
        // field must not raise the form again, whereas focusing another field does.
        m_Form.ForceContentShiftDown();
        Enter(m_Notes, "b");
        Host.Step(30);
        Assert.Equal(0f, Shift);

        Enter(m_Email, "");
        Host.Step(30);
        Assert.NotEqual(0f, Shift);
        m_Form.Object.SetActive(false);
        // Read without stepping a frame: hiding resets the shift and reports the loss immediately.
        Assert.Equal((0f, "lost"), (Shift, m_Calls[^1]));
    }

    [Fact]
    public void The_notes_grow_with_each_Return_and_never_get_lower_than_they_were()
    {
        Enter(m_Notes, "one");
        var heights = new List<float>();
        for (var i = 0; i < 3; i++)
        {
            Host.Press(KeyboardKey.Return);
            Host.Step(20);
            heights.Add(m_Notes.m_LayoutElement!.Height.Min);
        }

        Assert.True(heights[0] < heights[1] && heights[1] < heights[2]);
        m_Notes.InputField.Text = "";
        // Called directly, so the height is recomputed without waiting for a frame; empty text
        // falls back to the minimum of 40.
        m_Notes.ResizeLayoutBasedOnText();
        Assert.Equal(40f, m_Notes.m_LayoutElement!.Height.Min);
    }

    [Fact]
    public void A_drop_down_item_is_focused_while_its_list_is_open_and_valid_only_on_an_option()
    {
        var drop = m_Form.Child<CanvasDropDown>();
        // The list is built from this object, so it is set before Show.
        drop.ListTemplate = drop.Child<CanvasRect>().Object;
        var item = SceneObject.Asleep("Item").Author<DropDownFormItem>(item => item.m_Item = drop);
        item.Transform.SetParent(m_Form.Transform, keepScenePose: false);
        Assert.Equal((false, ""), (item.IsItemValid, item.SelectedItemString));
        item.OptionItems = ["a", "b"];

        drop.Show();
        Host.Step();
        Assert.True(item.IsItemFocused);
        drop.SelectedIndex = 1;

        // No frame is stepped after the choice, so picking an option has to end the focus at once.
        Assert.Equal((false, "b"), (item.IsItemFocused, item.SelectedItemString));
    }

    /// <summary>
    /// Adds to what the field already holds and does not clear it; an empty string merely moves the
    /// focus. The letters reach the field during the step, so activation has to come first.
    /// </summary>
    private void Enter(AbstractFormInput input, string letters)
    {
        input.ForceActivateItem();
        Host.Type(letters);
        Host.Step();
    }

    private T Input<T>(float y) where T : AbstractFormInput
    {
        var field = m_Form.Child<CanvasInputField>(300f, 40f, new(0f, y));
        field.TextElement = field.Child<CanvasText>();
        field.TextElement.Area.Stretch();
        var input = field.Object.Add<T>();
        (input.m_Item, input.m_TintGraphics) = (field, [field.Child<CanvasImage>()]);
        (input.m_TintGraphicsDefaultColor, input.m_TintGraphicsFocusColor) = (s_Rest, s_Edited);
        input.m_TintGraphicsErrorColor = input.m_InputFieldErrorColor = s_Wrong;
        // Appending makes the order of the calls the order of navigation: e-mail is item 0,
        // password 1 and notes 2. The sliding test relies on index 1 being the password.
        m_Form.m_FormNavigationItems = [.. m_Form.m_FormNavigationItems, new() { FormInputItem = input }];
        return input;
    }
}
