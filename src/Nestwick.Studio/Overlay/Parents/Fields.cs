/*
 * Builds the input fields and tick boxes that the forms put on their cards. Name, Email, Password
 * and Notes go through Field, which stacks rim, face, placeholder and text, binds them to a
 * CanvasInputField, and then adds the form input with the shared colours. Each passes a callback
 * for its own settings, which runs after those defaults. The two tick boxes share EmptyTickBox and
 * Tick, and differ in who shows the mark.
 */
using VantoStore;
using VantoUI;
using static Nestwick.Studio.Controls;
using static Nestwick.Studio.OverlayParts;
using static Nestwick.Studio.ShellParts;

namespace Nestwick.Studio;

/// <summary>What parents fill in. Each can be <see cref="Controls.Placed"/>, or put into a row or a column.</summary>
internal static class Fields
{
    /// <summary>
    /// Rim is used as a negative inset, so the edge reaches 3 beyond the box on each side: a field
    /// of 560 by 64 looks 566 by 70. Radii grow by the same 3 to keep the curves parallel.
    /// </summary>
    private const float Width = 560f, Height = 64f, Inset = 22f, Corner = 16f, Rim = 3f;
    private const int FontSize = 25;

    /// <summary>
    /// The rim changes from s_Rest to s_Edited with the focus; s_Edited also tints the selection.
    /// </summary>
    private static readonly Rgba s_Sand = Rgba.Parse("#F5E1CA"), s_Rest = Rgba.Parse("#E9CDAE"), s_Edited = Rgba.Parse("#17A398");

    /// <summary>The field for a name.</summary>
    public static Sketch Name(out FormInput input, float width = Width, bool required = false) =>
        Field(out input, width, Height, new(Inset, 0f), input => input.m_UseDefaultInputValidation = required);

    /// <summary>The field for an e-mail address, which asks for the parent's unless told otherwise.</summary>
    public static Sketch Email(out FormEmailInput input, float width = Width, bool ofParent = true) =>
        Field(out input, width, Height, new(Inset, 0f), input =>
        {
            input.InputField.Expects = TypingKind.Email;
            input.m_PlaceHolderTextTranslation =
                ofParent ? FormEmailInput.PlaceHolderText.ParentsEmail : FormEmailInput.PlaceHolderText.Email;
        });

    /// <summary>The field for a password. Its text stops short of the link that shows it, in any language.</summary>
    public static Sketch Password(out FormPasswordInput input)
    {
        // The link hangs from the right edge, 22 inside it. The 100 is only a starting size, as a
        // Link fits itself to its words.
        var show = Link(out var button, out var label)
            .Then(item => item.GetOrAdd<CanvasRect>().Pin(CanvasAlignment.MiddleRight, new(100f), new(-Inset, 0f)));
        // The right inset of 160 leaves 378 of the 560 for text. With the link 22 from the edge,
        // its words may be 138 wide before they touch what is typed.
        return Field(out input, Width, Height, new(Inset, 160f, 0f, 0f), input =>
        {
            input.InputField.Expects = TypingKind.Password;
            (input.m_ShowPasswordButton, input.m_ShowPasswordButtonText) = (button, label);
        }).Holding(show);
    }

    /// <summary>The field for some lines, in which Return breaks the line. It grows if it stands in a column.</summary>
    public static Sketch Notes(out FormTextAreaInput input, bool required = true, float height = 180f) =>
        Field(out input, 680f, height, new(Inset, 16f), input =>
        {
            // Growing works on the LayoutHint that Box added, so a column can follow the new
            // height. The rim is found as the first tint graphic, which Field has assigned before
            // it calls this.
            input.InputField.IsMultiline = input.m_GrowWithTextVertical = true;
            (input.m_RequiresInputForValidation, input.m_NavigateToNextItemOnEnter) = (required, false);
            (input.m_LayoutElement, input.m_LineTransform) = (input.Get<LayoutHint>(), input.m_TintGraphics[0]?.Area);
            // Replaces the middle alignment from Text. Both texts must change together, or the
            // placeholder would not stand where the typing starts.
            input.InputField.TextElement?.Alignment = CanvasAlignment.UpperLeft;
            input.PlaceholderText?.Alignment = CanvasAlignment.UpperLeft;
        });

    /// <summary>A box to tick. Put its words beside it.</summary>
    public static Sketch TickBox(out CanvasToggle toggle) => EmptyTickBox(out var face)
        .Holding(Tick().As(out var tick))
        .With(out SetGraphicColorOnToggleValueChanged colors, colors =>
        {
            // The face itself is recoloured, from sand to Deep, so the tick lies on a dark ground
            // when the box is on.
            colors.m_Graphic = face.Get<CanvasGraphic>();
            (colors.m_OffColor, colors.m_OnColor) = (s_Sand, Deep);
        })
        .With(out toggle, toggle =>
        {
            (toggle.Face, toggle.Mark) = (face.Get<CanvasGraphic>(), tick.Get<MeshGraphic>());
            // Ties the toggle to the colour component, which therefore has to be made before it.
            toggle.Changed.Store(colors.OnToggleValueChanged);
        });

    /// <summary>The same look, for a view that takes the tap and shows the mark itself.</summary>
    public static Sketch TickBoxWithMark(out SceneObject mark) =>
        EmptyTickBox(out _).Holding(Thing("Mark").Stretched().Rounded(12f, Deep).As(out mark).Holding(Tick()));

    /// <summary>
    /// The rim comes before the face, which covers all of it but the outer 3. Only the face is
    /// handed out, since callers recolour or tap that.
    /// </summary>
    private static Sketch EmptyTickBox(out SceneObject face) => Box("Tick box", 44f, 44f).Holding(
        Thing("Rim").Stretched(-Rim).Rounded(12f + Rim, s_Rest),
        Thing("Face").Stretched().Rounded(12f, s_Sand).As(out face));

    private static Sketch Tick() => Picture("Tick", 30f, 26f);

    /// <summary>
    /// Child order matters: the face must follow the rim and precede the texts, or it would hide
    /// them. The object is named after the input type.
    /// </summary>
    private static Sketch Field<T>(out T input, float width, float height, Insets inset, Action<T> setUp) where T : AbstractFormInput =>
        Box(typeof(T).Name, width, height)
            .Holding(
                Thing("Rim").Stretched(-Rim).Rounded(Corner + Rim, s_Rest).As(out var rim),
                Thing("Face").Stretched().Rounded(Corner, s_Sand),
                Text("Placeholder", inset, QuietInk, out var placeholder),
                Text("Text", inset, Ink, out var text))
            .With(out CanvasInputField field, field =>
            {
                (field.TextElement, field.Placeholder) = (text, placeholder);
                (placeholder.MinFontSize, placeholder.MaxFontSize) = (17, FontSize);
                // A long translated prompt may shrink from 25 to 17, while typed text keeps its
                // full size.
                placeholder.BestFit = true;
            })
            .With(out input, input =>
            {
                (input.m_Item, input.m_TintGraphics) = (field, [rim.Get<CanvasGraphic>()]);
                (input.m_CaretColor, input.m_SelectionColor) = (Deep, s_Edited with { A = 0.3f });
                (input.m_PlaceholderDefaultColor, input.m_InputFieldDefaultColor) = (QuietInk, Ink);
                (input.m_TintGraphicsDefaultColor, input.m_TintGraphicsFocusColor) = (s_Rest, s_Edited);
                // An error turns the placeholder, the typed text and the rim to the same colour.
                input.m_PlaceholderErrorColor = input.m_InputFieldErrorColor = input.m_TintGraphicsErrorColor = Fault;
                // Comes last, so that the callback can override the defaults and finds m_Item and
                // the tint graphics filled.
                setUp(input);
            });

    /// <summary>
    /// Fills the field less the inset. The placeholder and the typed text are both made here with
    /// the same inset, so they line up.
    /// </summary>
    private static Sketch Text(string name, Insets inset, Rgba color, out CanvasText text) =>
        Thing(name).With<CanvasRect>(area => area.Stretch(inset)).With(out text, text =>
        {
            Style(text, FontSize, color);
            text.Alignment = CanvasAlignment.MiddleLeft;
        });
}
