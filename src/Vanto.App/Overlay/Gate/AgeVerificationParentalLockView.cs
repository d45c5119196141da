namespace VantoStore;

/// <summary>The gate that asks for a year of birth; the fourth digit decides. The year is kept nowhere but in the open view.</summary>
public sealed partial class AgeVerificationParentalLockView : ParentalLockView
{
    /// <summary>What the backspace key hands to <see cref="Add"/>.</summary>
    public const int Backspace = -1;

    private const int YearLength = 4;

    private readonly List<int> m_Values = [];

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

    private bool AreAgesValid => MinAge >= 0 && MinAge <= MaxAge;

    /// <summary>The digit in a place; -1 if there is none yet.</summary>
    public int ValueAt(int index) => index >= 0 && index < m_Values.Count ? m_Values[index] : -1;

    /// <summary>What the keys call: takes a digit, or <see cref="Backspace"/>.</summary>
    [SceneCallable]
    public void Add(int value)
    {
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
            if (Status == AgeVerificationStatus.Fail) StartRoutine(Shake(Fail));
            else if (Status == AgeVerificationStatus.Pass) Pass();
        }

        StartRoutine(UpdateKeypadColor());
    }

    public override void Clear()
    {
        base.Clear();
        m_Values.Clear();
        ReleaseKeys();
        Recalculate();
        Repaint();
        StartRoutine(UpdateKeypadColor());
    }

    public override void Fail()
    {
        base.Fail();
        Clear();
    }

    protected override void OnEnabled() => StartRoutine(UpdateKeypadColor());

    protected override void OnFirstFrame()
    {
        m_CancelButton?.Clicked.Add(Cancel);
        if (!AreAgesValid) Log.Error("Invalid MinAge or MaxAge", StoreContext.Store);
        m_HighlightedColors.AddRange(Places.OfType<CanvasText>().Select(place => place.Color));
        Repaint();
    }

    private void Recalculate()
    {
        (Year, Age, Status) = (-1, -1, AgeVerificationStatus.Unknown);
        if (m_Values.Count != YearLength || !AreAgesValid) return;

        Year = m_Values.Aggregate((year, digit) => year * 10 + digit);
        Age = FrameClock.LocalNow.Year - Year;
        Status = Age < MinAge || Age > MaxAge ? AgeVerificationStatus.Fail : AgeVerificationStatus.Pass;
    }
}
