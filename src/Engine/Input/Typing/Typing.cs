namespace Engine;

/// <summary>Typed text and edit keys in their order, for the one owner that is being typed into. Escape is then its alone.</summary>
public static class Typing
{
    private static readonly PerRun<State> s_State = new(() => new());

    /// <summary>Who is being typed into, if anybody.</summary>
    public static object? Owner => s_State.Value.Owner;

    /// <summary>What an input method is still putting together; it is not yet part of any text.</summary>
    public static string Composition { get => s_State.Value.Composition; internal set => s_State.Value.Composition = value; }

    /// <summary>Whether Shift was held at the latest click, which then selects up to there.</summary>
    internal static ref bool ClickSelects => ref s_State.Value.ClickSelects;

    /// <summary>Whether Shift was held at the latest Tab, which then leads in from the end.</summary>
    internal static ref bool TabLeadsBack => ref s_State.Value.TabLeadsBack;

    /// <summary>Takes the keyboard from whoever has it, or tells that the owner now expects something else.</summary>
    public static void Begin(object owner, TypingKind kind = TypingKind.Plain) => HandTo(owner, kind);

    /// <summary>Gives the keyboard up; nothing happens for one who does not have it.</summary>
    public static void End(object owner)
    {
        if (Owner == owner) HandTo(null, null);
    }

    /// <summary>Takes the next keystroke of this frame. What an owner leaves goes to the next owner, until the frame ends.</summary>
    public static bool TryTake(object owner, out Keystroke stroke)
    {
        stroke = default;
        return Owner == owner && s_State.Value.Strokes.TryDequeue(out stroke);
    }

    /// <summary>Takes the next keystroke if it is this key alone, and leaves any other.</summary>
    public static bool TryTake(object owner, EditKey key) =>
        Owner == owner && s_State.Value.Strokes.TryPeek(out var next) && next == new Keystroke(key) && TryTake(owner, out _);

    /// <summary>Saves what an owner has not taken for the next frame, and for whoever has the keyboard then.</summary>
    public static void PutOff(object owner)
    {
        if (Owner != owner) return;

        var state = s_State.Value;
        while (state.Reported.TryDequeue(out var later)) state.Strokes.Enqueue(later);
        (state.Strokes, state.Reported) = (state.Reported, state.Strokes);
    }

    /// <summary>Tells the input method where the caret is, in pixels, so that its choices show beside it.</summary>
    public static void PlaceCaret(Rect pixels) => Host.Current?.PlaceCaret(pixels);

    internal static void Report(Keystroke stroke)
    {
        s_State.Value.Reported.Enqueue(stroke);
        if (stroke.Key == EditKey.Tab) TabLeadsBack = stroke.Shift;
    }

    internal static void Read()
    {
        var state = s_State.Value;
        state.Strokes.Clear();
        (state.Strokes, state.Reported) = (state.Reported, state.Strokes);
        if (state.Owner is null) state.Strokes.Clear();
    }

    private static void HandTo(object? owner, TypingKind? kind)
    {
        s_State.Value.Owner = owner;
        Composition = "";
        Host.Current?.ExpectTyping(kind);
    }

    private sealed class State
    {
        public Queue<Keystroke> Reported = [], Strokes = [];
        public object? Owner;
        public string Composition = "";
        public bool ClickSelects, TabLeadsBack;
    }
}
