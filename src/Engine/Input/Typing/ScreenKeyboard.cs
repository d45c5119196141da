namespace Engine;

/// <summary>A keyboard that rises over the bottom of the view while something is typed into. A desktop has none.</summary>
/// <param name="height">How many pixels it covers.</param>
public sealed class ScreenKeyboard(float height)
{
    private static readonly PerRun<ScreenKeyboard?> s_Pretended = new();

    /// <summary>The keyboard to answer with in place of none.</summary>
    public static ref ScreenKeyboard? Pretended => ref s_Pretended.Value;

    /// <summary>The keyboard that is up now, if any.</summary>
    public static ScreenKeyboard? Shown => Typing.Owner is null ? null : Pretended;

    /// <summary>How many pixels it covers.</summary>
    public float Height => height;

    /// <summary>Whether its done key was pressed.</summary>
    public bool IsDone { get; set; }

    /// <summary>Whether it goes without its own copy of the text.</summary>
    public bool HidesInput { get; set; }
}
