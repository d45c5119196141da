/*
 * Runs the real window host on synthetic SDL events and compares what a witness component heard
 * with an expected text. Each test goes through Play, which opens the window, starts the host and
 * hands over the host and a new witness. The test then pushes events into the SDL queue and runs a
 * number of frames to have them handled. The order is always push, run, check, since the witness
 * hears nothing until frames run or the window is paused.
 */
using SDL;
using static SDL.SDL_EventType;
using static SDL.SDL3;

namespace Engine.Tests;

/// <summary>The real window host, off every screen where the system allows that, with events pushed into its queue.</summary>
public sealed class WindowEventTests
{
    /// <summary>
    /// SDL stamps its events in nanoseconds, so this is the factor from milliseconds.
    /// </summary>
    private const ulong Millisecond = 1_000_000;

    [Theory]
    [InlineData("a finger", "0:Began 0:Ended")]
    [InlineData("the mouse", "-1:Began -1:Ended")]
    [InlineData("the mouse with an echo", "-1:Began -1:Ended")]
    [InlineData("the mouse twice", "-1:Began -1:Ended -1:Began -1:Ended")]
    [InlineData("the mouse twice in a hung frame", "-1:Began -1:Ended -1:Began -1:Ended")]
    [InlineData("the right button", "")]
    [InlineData("a pen", "-1:Began -1:Ended")]
    public void A_tap_between_two_frames_is_seen_once_as_began_and_then_ended(string tapper, string expected) => Play((host, witness) =>
    {
        var now = SDL_GetTicksNS();
        host.Run(frames: 1);
        // Both clicks of the hung frame carry the same stamp, ten seconds past the clock reading,
        // and still count as two. The echo, 5 ms after its click, is dropped, while a click 100 ms
        // later is a tap of its own.
        if (tapper == "the mouse twice in a hung frame") Click(now += 10_000 * Millisecond);
        if (tapper != "a finger") Click(now, tapper == "the right button" ? SDL_BUTTON_RIGHT : SDL_BUTTON_LEFT);
        if (tapper == "the mouse with an echo") Click(now + 5 * Millisecond);
        if (tapper == "the mouse twice") Click(now + 100 * Millisecond);
        if (tapper is "a finger" or "a pen")
        {
            // A pen arrives as a finger event under SDL's reserved device id, and is expected as
            // pointer -1 like the mouse.
            var device = tapper == "a pen" ? SDL_PEN_TOUCHID : (SDL_TouchID)1;
            Finger(SDL_EVENT_FINGER_DOWN, device);
            Finger(SDL_EVENT_FINGER_UP, device);
        }

        host.Run(frames: 5);

        Assert.Equal(expected, witness.Heard);
    });

    [Fact]
    public unsafe void Fingers_of_two_screens_stay_apart_and_land_between_the_bars_of_a_resized_window() => Play((host, _) =>
    {
        var window = GraphicsWindow.Open(needsDisplay: false).Handle;
        SDL_SetWindowSize(window, 640, 640);
        SDL_SyncWindow(window);
        // A 16:9 view in this square window is 640 by 360, with bars of 140 above and below. The
        // first finger is 240 from the top, so 100 into the view and 260 from its bottom. The
        // second, at 608, is in the lower bar and is held at 0. Both have the same finger id, so
        // only the device tells them apart.
        Finger(SDL_EVENT_FINGER_DOWN, (SDL_TouchID)1, 0.25f, 0.375f);
        Finger(SDL_EVENT_FINGER_DOWN, (SDL_TouchID)2, 0.5f, 0.95f);

        host.Run(frames: 1);

        Assert.Equal(16f / 9f, Display.Size.X / Display.Size.Y, tolerance: 0.01f);
        Assert.Equal([new(160f, 260f), new(320f, 0f)],
            Input.Fingers.ToArray().Select(finger => Vector2.Round(finger.Position * 640f / Display.Width)));
    });

    [Fact]
    public void Minimising_cancels_presses_and_pauses_in_turn_however_the_window_comes_back() => Play((host, witness) =>
    {
        Finger(SDL_EVENT_FINGER_DOWN, (SDL_TouchID)1);
        host.Run(frames: 1);

        // The repeated minimise must not pause again, and the restore after the maximise must not
        // resume again. All six events wait in the queue before a frame runs, yet each pause is
        // still heard in turn.
        Push(SDL_EVENT_WINDOW_MINIMIZED, SDL_EVENT_WINDOW_MINIMIZED, SDL_EVENT_WINDOW_MAXIMIZED, SDL_EVENT_WINDOW_RESTORED);
        Push(SDL_EVENT_WINDOW_MINIMIZED, SDL_EVENT_WINDOW_RESTORED);
        host.Run(frames: 2);

        Assert.Equal("0:Began paused resumed paused resumed 0:Cancelled", witness.Heard);
    });

    [Theory]
    [InlineData(SDL_EVENT_WINDOW_MINIMIZED, true)]
    [InlineData(SDL_EVENT_WINDOW_OCCLUDED, false)]
    public void A_minimised_window_waits_but_can_be_closed_and_a_covered_one_plays(SDL_EventType e, bool pauses) => Play((host, witness) =>
    {
        Push(e);
        // While minimised the host stays at frame 1 instead of playing its 60 frames, so the quit
        // pushed after 100 ms is what lets the run return.
        using var closer = new System.Threading.Timer(_ => Push(SDL_EVENT_QUIT), null, 100, -1);

        host.Run(frames: 60);

        Assert.Equal((pauses, pauses ? "paused" : ""), (FrameClock.Frame == 1, witness.Heard));
    });

    [Theory]
    [InlineData("TERM")]
    [InlineData("HUP")]
    public void Being_told_to_end_by_the_system_closes_the_window_in_good_order(string signal) => Play((host, _) =>
    {
        if (OperatingSystem.IsWindows()) return;
        // The signal goes to the test process itself. A frame count below 1200 then shows that the
        // run ended early because of it.
        using var kill = System.Diagnostics.Process.Start("sh", ["-c", $"kill -{signal} {Environment.ProcessId}"]);

        host.Run(frames: 1200);

        Assert.InRange(FrameClock.Frame, 1, 1199);
    });

    [Fact]
    public unsafe void Escape_in_full_screen_leaves_it_and_is_the_back_key_only_after_that() => Play((host, witness) =>
    {
        var window = GraphicsWindow.Open(needsDisplay: false).Handle;
        var escape = new SDL_Event { key = new() { type = SDL_EVENT_KEY_DOWN, scancode = SDL_Scancode.SDL_SCANCODE_ESCAPE } };
        host.IsFullScreen = true;
        SDL_SyncWindow(window);

        Push(escape);
        host.Run(frames: 1);
        // Window changes are asynchronous in SDL, so the test waits for them before it reads the
        // state or sends the next key.
        SDL_SyncWindow(window);
        Assert.Equal((false, ""), (host.IsFullScreen, witness.Heard));

        Push(escape);
        host.Run(frames: 1);
        Assert.Equal("back", witness.Heard);
    });

    [Fact]
    public void A_window_knows_its_real_card() => Play((_, _) =>
        Assert.True(GraphicsFacts.Current is { Name: not ("Headless" or ""), ShaderLevel: >= 33, TargetCount: >= 8 }));

    /// <summary>
    /// The window is opened without needing a display before the host starts. Tests that need the
    /// handle call Open again. The zero asserted here is the host's result, so a run that ends with
    /// another one fails the test.
    /// </summary>
    private static void Play(Action<WindowHost, Witness> test)
    {
        GraphicsWindow.Open(needsDisplay: false);
        Assert.Equal(0, WindowHost.Open("Test", host => test(host, new SceneObject("Witness").Add<Witness>())));
    }

    /// <summary>
    /// SDL copies the event into its queue, so the address of the parameter has to hold only for
    /// this call.
    /// </summary>
    private static unsafe void Push(SDL_Event e) => Assert.True(SDL_PushEvent(&e));

    private static void Push(params SDL_EventType[] types) => Array.ForEach(types, type => Push(new SDL_Event { type = (uint)type }));

    private static void Finger(SDL_EventType type, SDL_TouchID device, float x = 0.5f, float y = 0.5f) =>
        Push(new SDL_Event { tfinger = new() { type = type, touchID = device, fingerID = (SDL_FingerID)1, x = x, y = y } });

    /// <summary>
    /// The release is stamped 1 ms after the press, and both are queued before any frame can run
    /// between them.
    /// </summary>
    private static void Click(ulong at, int button = SDL_BUTTON_LEFT)
    {
        Push(new SDL_Event { button = new() { type = SDL_EVENT_MOUSE_BUTTON_DOWN, timestamp = at, button = (byte)button, down = true } });
        Push(new SDL_Event { button = new() { type = SDL_EVENT_MOUSE_BUTTON_UP, timestamp = at + Millisecond, button = (byte)button } });
    }

    private sealed class Witness : Component
    {
        private readonly List<string> m_Heard = [];

        public string Heard => string.Join(' ', m_Heard);

        protected override void OnInput()
        {
            // Every phase is noted in every frame, so a pointer that lingered or was reported
            // twice would show up as extra words in the expected text.
            foreach (var pointer in Input.Pointers) m_Heard.Add($"{pointer.Id}:{pointer.Phase}");
            if (Input.WentDown(KeyboardKey.Escape)) m_Heard.Add("back");
        }

        protected override void OnPaused(bool paused) => m_Heard.Add(paused ? "paused" : "resumed");
    }
}
