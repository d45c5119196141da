/*
 * Tests events whose calls are stored with the content, next to listeners that are added only at
 * run time. A keypad component writes each call into its Heard list, so a test raises an event and
 * compares the list, which shows both the order and the receiver. Only methods marked as callable
 * may be stored, and the mark is checked when a call is stored as well as when it runs.
 */
namespace Engine.Tests;

public sealed class SceneEventTests : GameTest
{
    private readonly Keypad m_Keypad = new SceneObject("Keypad").Add<Keypad>();

    [Fact]
    public void A_clone_makes_its_stored_calls_on_itself_and_has_no_listeners()
    {
        m_Keypad.m_Switched.Store(m_Keypad.Clear);
        m_Keypad.m_Switched.Store(m_Keypad.Add, -1);
        // The argument is the keypad's own object, so in the clone it has to become the clone's
        // object, as the target does.
        m_Keypad.m_Switched.Store(m_Keypad.Show, m_Keypad.Object);
        m_Keypad.m_Switched.Store(m_Keypad.Switch);
        m_Keypad.m_Switched.Add(_ => m_Keypad.Heard.Add("listener"));
        var clone = m_Keypad.Clone();
        clone.Object.Name = "Clone";

        clone.m_Switched.Raise(true);

        Assert.Equal(["clear", "add -1", "show Clone", "switch True"], clone.Heard);
        Assert.Empty(m_Keypad.Heard);
    }

    [Fact]
    public void Stored_calls_outlast_the_listeners_and_a_failing_one_costs_only_itself()
    {
        var pressed = new SceneEvent();
        // Raised twice, this gives two errors, and each time the calls behind it still run.
        // RemoveAll takes away only Clear, so the second round adds just "add 7".
        pressed.Store(m_Keypad.Fail);
        pressed.Store(m_Keypad.Add, 7);
        pressed.Add(m_Keypad.Clear);
        pressed.Raise();

        pressed.RemoveAll();
        pressed.Raise();

        Assert.Equal(["add 7", "clear", "add 7"], m_Keypad.Heard);
        Assert.Equal(2, TakeErrors().Count);
    }

    [Theory]
    [InlineData(nameof(Keypad.Wipe))]
    [InlineData(nameof(Keypad.StopAllRoutines))]
    [InlineData(nameof(Keypad.Add))]
    [InlineData(null)]
    public void Content_cannot_call_a_method_that_is_not_marked_or_does_not_fit(string? method)
    {
        var call = SceneCall.Of(m_Keypad.Clear, SceneCall.Passes.Nothing);
        // Storing would reject these names, so the field is set directly, as content from a file
        // could do. Wipe and StopAllRoutines lack the mark, Add has it but needs a number that
        // this call does not pass, and null names nothing.
        AuthoredLayout.FieldsOf(typeof(SceneCall)).Single(field => field.Name == "m_Method").SetValue(call, method);

        call.Run(0);

        Assert.Empty(m_Keypad.Heard);
        Assert.Contains("has no method", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void An_author_hears_at_once_of_a_method_that_is_not_marked() =>
        Assert.Throws<ArgumentException>(() => new SceneEvent().Store(m_Keypad.Wipe));

    private sealed class Keypad : Component
    {
        [Authored] internal SceneEvent<bool> m_Switched = new();

        public List<string> Heard { get; } = [];

        [SceneCallable] public void Clear() => Heard.Add("clear");

        [SceneCallable] public void Add(int digit) => Heard.Add($"add {digit}");

        [SceneCallable] public void Show(SceneObject item) => Heard.Add($"show {item}");

        [SceneCallable] public void Switch(bool isOn) => Heard.Add($"switch {isOn}");

        [SceneCallable] public void Fail() => throw new InvalidOperationException();

        public void Wipe() => Heard.Add("wipe");
    }
}
