/*
 * Paints the year and the keypad from the digits in m_Values, and plays the shake for a wrong
 * year. Repaint sets the places at once, while UpdateKeypadColor waits a frame and then copies a
 * colour from them, so it relies on Repaint having coloured the next empty place. ReleaseKeys and
 * Shake deal with input: one drops held fingers, the other locks the group until its callback has
 * run.
 */
using VantoUI;
using static VantoLocalization.LocalizationUtil;

namespace VantoStore;

public sealed partial class AgeVerificationParentalLockView
{
    private const float ShakeDistance = 10f;
    private const float ShakeMoveSeconds = 0.05f;

    /// <summary>
    /// Multiples of ShakeDistance, one for each move; the closing 0 brings the container back to
    /// the resting X.
    /// </summary>
    private static readonly float[] s_ShakeSides = [-1f, 1f, -1f, 1f, -1f, 0f];

    [Authored] internal Transform? m_ShakeContainer;
    [Authored] internal CanvasButton? m_BackspaceButton, m_CancelButton;
    [Authored] internal CanvasText? m_InstructionText, m_PrivacyText, m_TitleText;
    [Authored] internal CanvasButton? m_KeypadButton0, m_KeypadButton1, m_KeypadButton2, m_KeypadButton3, m_KeypadButton4;
    [Authored] internal CanvasButton? m_KeypadButton5, m_KeypadButton6, m_KeypadButton7, m_KeypadButton8, m_KeypadButton9;
    [Authored] internal CanvasText? m_YearText0, m_YearText1, m_YearText2, m_YearText3;
    [Authored] internal Rgba m_UnhighlightedColor;

    /// <summary>
    /// The colours the places were authored with, by place index; Repaint needs them to restore a
    /// place whose digit was removed.
    /// </summary>
    private readonly List<Rgba> m_HighlightedColors = [];

    private CanvasText?[] Places => [m_YearText0, m_YearText1, m_YearText2, m_YearText3];

    private CanvasButton?[] Keys =>
    [
        m_KeypadButton0, m_KeypadButton1, m_KeypadButton2, m_KeypadButton3, m_KeypadButton4,
        m_KeypadButton5, m_KeypadButton6, m_KeypadButton7, m_KeypadButton8, m_KeypadButton9,
    ];

    public override void Repaint()
    {
        base.Repaint();
        foreach (var (index, place) in Places.Index())
        {
            // With two digits entered, places 0 and 1 show them, and places 2 and 3 show the dot.
            var isFilled = index < m_Values.Count;
            place?.Text = isFilled ? $"{m_Values[index]}" : "·";
            if (isFilled) place?.Color = m_UnhighlightedColor;
            else if (index < m_HighlightedColors.Count) place?.Color = m_HighlightedColors[index];
        }

        m_TitleText?.Text = GetString("AgeVerificationParentalLockView.Title.Text", "Parents");
        m_InstructionText?.Text = GetString("AgeVerificationParentalLockView.Instructions.Text", "Please enter your year of birth.");
        m_PrivacyText?.Text = GetString(
            "AgeVerificationParentalLockView.Privacy.Text", "This information is not stored and is only used for age verification.");
    }

    /// <summary>Gives the keys the colour of the next empty place, a frame from now.</summary>
    private IEnumerator UpdateKeypadColor()
    {
        yield return null;
        // After the fourth digit there is no place with index 4, so the keys keep the colour they
        // have.
        if (Places.ElementAtOrDefault(m_Values.Count) is not { } next) yield break;
        foreach (var key in Keys) key?.Get<EllipseGraphic>()?.Color = next.Color;
    }

    /// <summary>A button that is switched off forgets the finger on it.</summary>
    private void ReleaseKeys()
    {
        foreach (var key in Keys)
        {
            key?.Enabled = false;
            key?.Enabled = true;
        }
    }

    private IEnumerator Shake(Action onComplete)
    {
        var (wasInteractable, rest) = (Group?.IsInteractable ?? true, Transform.LocalPosition.X);
        Group?.IsInteractable = false;
        if (m_ShakeContainer is { } shaken)
        {
            foreach (var side in s_ShakeSides)
            {
                yield return StoreEaseUtils.Tween(
                    () => shaken.LocalPosition.X, x => shaken.LocalPosition = shaken.LocalPosition with { X = x },
                    rest + side * ShakeDistance, ShakeMoveSeconds, Maths.SmoothStep);
            }
        }

        // Runs before the group is unlocked, so that no key is taken while the callback is still
        // at work.
        Guarded.Run(onComplete);
        Group?.IsInteractable = wasInteractable;
    }
}
