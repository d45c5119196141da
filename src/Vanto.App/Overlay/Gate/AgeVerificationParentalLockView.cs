/*
 * Collects four digits in m_Values and decides whether the year they form gives an age from MinAge
 * to MaxAge. A key calls Add, which changes the list, has Recalculate derive Year, Age and Status
 * from it, and then repaints. A pass is reported at once; a failure first plays Shake, whose
 * callback reports it and clears the digits for another try. Code that changes m_Values must call
 * Recalculate and then Repaint, or the result and the screen no longer match the digits.
 */
using VantoUI;
using static VantoLocalization.LocalizationUtil;

namespace VantoStore;

/// <summary>The gate that asks for a year of birth; the fourth digit decides. The year is kept nowhere but in the open view.</summary>
public sealed class AgeVerificationParentalLockView : ParentalLockView
{
    /// <summary>What the backspace key hands to <see cref="Add"/>.</summary>
    public const int Backspace = -1;

    private const int YearLength = 4;
    private const float ShakeDistance = 10f;
    private const float ShakeMoveSeconds = 0.05f;

    /// <summary>
    /// From a resting X of 0 the container goes to -10, 10, -10, 10, -10 and back to 0, in about
    /// 0.3 seconds.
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
    /// The digits in the order they were entered, from none to YearLength of them.
    /// </summary>
    private readonly List<int> m_Values = [];

    /// <summary>
    /// Filled once from the authored places; the indexes match those of Places as long as all four
    /// texts are set.
    /// </summary>
    private readonly List<Rgba> m_HighlightedColors = [];

    /// <summary>The year that was entered; -1 until it is complete.</summary>
    public int Year { get; private set; } = -1;

    /// <summary>The years from then to this one; -1 until the year is complete.</summary>
    public int Age { get; private set; } = -1;

    /// <summary>Whether that age passes.</summary>
    public AgeVerificationStatus Status { get; private set; }

    /// <inheritdoc cref="StoreParentalLockPrefs.MinAge"/>
    public int MinAge => Prefs.MinAge;

    /// <inheritdoc cref="StoreParentalLockPrefs.MaxAge"/>
    public int MaxAge => Prefs.MaxAge;

    /// <summary>
    /// Equal limits are valid and let a single age pass. While this is false, Status stays Unknown,
    /// so four digits bring neither a pass nor a failure.
    /// </summary>
    private bool AreAgesValid => MinAge >= 0 && MinAge <= MaxAge;

    private CanvasText?[] Places => [m_YearText0, m_YearText1, m_YearText2, m_YearText3];

    private CanvasButton?[] Keys =>
    [
        m_KeypadButton0, m_KeypadButton1, m_KeypadButton2, m_KeypadButton3, m_KeypadButton4,
        m_KeypadButton5, m_KeypadButton6, m_KeypadButton7, m_KeypadButton8, m_KeypadButton9,
    ];

    /// <summary>The digit in a place; -1 if there is none yet.</summary>
    public int ValueAt(int index) => index >= 0 && index < m_Values.Count ? m_Values[index] : -1;

    /// <summary>What the keys call: takes a digit, or <see cref="Backspace"/>.</summary>
    [SceneCallable]
    public void Add(int value)
    {
        // Shake locks the group, so keys that arrive during it are dropped. A view without a group
        // is not locked.
        if (Group is { IsInteractable: false }) return;
        if (value is < Backspace or > 9)
        {
            Log.Error($"Invalid value: {value}", StoreContext.Store);
        }
        else if (value == Backspace && m_Values.Count > 0)
        {
            m_Values.RemoveAt(m_Values.Count - 1);
            Recalculate();
            Repaint();
        }
        else if (value != Backspace && m_Values.Count < YearLength)
        {
            m_Values.Add(value);
            Recalculate();
            Repaint();
            // Status leaves Unknown only with the fourth digit, so the first three trigger nothing
            // here.
            if (Status == AgeVerificationStatus.Fail) StartRoutine(Shake(Fail));
            else if (Status == AgeVerificationStatus.Pass) Pass();
        }

        // Also reached by keys that changed nothing, such as a backspace with no digits; the
        // colour is worked out afresh from the count.
        StartRoutine(UpdateKeypadColor());
    }

    public override void Clear()
    {
        base.Clear();
        m_Values.Clear();
        // A finger still down on a key must not carry over into the next try.
        ReleaseKeys();
        Recalculate();
        Repaint();
        StartRoutine(UpdateKeypadColor());
    }

    public override void Fail()
    {
        // The failure is reported before the digits go, so Year and Age still hold the wrong
        // answer while FailAction runs.
        base.Fail();
        Clear();
    }

    public override void Repaint()
    {
        base.Repaint();
        foreach (var (index, place) in Places.Index())
        {
            var isFilled = index < m_Values.Count;
            place?.Text = isFilled ? $"{m_Values[index]}" : "·";
            // Until OnFirstFrame has filled the list of colours, an empty place keeps the one it
            // was authored with.
            if (isFilled) place?.Color = m_UnhighlightedColor;
            else if (index < m_HighlightedColors.Count) place?.Color = m_HighlightedColors[index];
        }

        m_TitleText?.Text = GetString("AgeVerificationParentalLockView.Title.Text", "Parents");
        m_InstructionText?.Text = GetString("AgeVerificationParentalLockView.Instructions.Text", "Please enter your year of birth.");
        m_PrivacyText?.Text = GetString(
            "AgeVerificationParentalLockView.Privacy.Text", "This information is not stored and is only used for age verification.");
    }

    protected override void OnEnabled() => StartRoutine(UpdateKeypadColor());

    protected override void OnFirstFrame()
    {
        m_CancelButton?.Clicked.Add(Cancel);
        if (!AreAgesValid) Log.Error("Invalid MinAge or MaxAge", StoreContext.Store);
        // The colours must be copied before a filled place is repainted, since Repaint overwrites
        // them with m_UnhighlightedColor.
        m_HighlightedColors.AddRange(Places.OfType<CanvasText>().Select(place => place.Color));
        Repaint();
    }

    private void Recalculate()
    {
        Year = -1;
        Age = -1;
        Status = AgeVerificationStatus.Unknown;
        // The results are reset first, so removing a digit also takes back a finished year. The
        // count check also keeps Aggregate, which throws on an empty list, from running without
        // digits.
        if (m_Values.Count != YearLength || !AreAgesValid) return;

        // The digits 1, 9, 9, 0 build up as 1, 19, 199, 1990.
        Year = m_Values.Aggregate((year, digit) => year * 10 + digit);
        // Only the years are subtracted, so the birthday plays no part: 2012 entered in 2030 gives
        // 18 from January on. A year still to come gives a negative age, which is below any valid
        // MinAge and fails.
        Age = FrameClock.LocalNow.Year - Year;
        Status = Age < MinAge || Age > MaxAge ? AgeVerificationStatus.Fail : AgeVerificationStatus.Pass;
    }

    /// <summary>Gives the keys the colour of the next empty place, a frame from now.</summary>
    private IEnumerator UpdateKeypadColor()
    {
        // The count is read after the wait, so several quick keys all end with the colour for the
        // latest count.
        yield return null;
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
        // The earlier state is kept so that a group that was already locked is not unlocked at the
        // end.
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

        Guarded.Run(onComplete);
        Group?.IsInteractable = wasInteractable;
    }
}
