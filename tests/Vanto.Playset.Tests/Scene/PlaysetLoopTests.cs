/*
 * Checks what a playset scene runs in each frame, when it may run, and how the home button ends
 * it. The tests register a Driver or subscribe to an event, and each call adds a name to m_Ran, so
 * the list holds the real order of calls while Host.Step advances the frames. Open builds a bare
 * scene with music. Shell plays the surrounding app and records whether the player went home or
 * got the button back.
 */
using VantoPlayset.Audio;
using VantoPlayset.Panning;
using VantoPlayset.Rigs;
using VantoPlayset.Scene;
using VantoPlayset.Sockets;
using VantoPlayset.Spots;
using VantoPlayset.Stagings;
using VantoPlayset.UI;

namespace Tests.Scene;

public sealed class PlaysetLoopTests : GameTest
{
    private readonly List<string> m_Ran = [];

    private static bool[] AudioSwitches => [AudioOnEnable.IsEnabled, MusicManager.IsEnabled, SocketAudio.IsEnabled];

    [Fact]
    public void The_steps_run_in_their_order()
    {
        var root = new ToyBox().Root;
        // From here down to the rigs the steps are registered in the reverse of the order
        // expected, so the test cannot pass on registration order. The staging events belong to
        // the first of the two frames only.
        root.Author<UIManager>().AddDriver(Step("controls"));
        root.GetInChildren<PanLimiter>()!.DidApplyLimiter += Step("pan").UpdateDriver;
        SocketManager.Instance!.AddDriver(Step("sockets"));
        root.Author<SpotManager>().AddDriver(Step("spots"));
        root.Author<RigManager>();
        root.Author<RigDriver>().Add(Step("rigs"));
        root.Author<Staging>();
        var stagings = root.Author<StagingController>();
        stagings.DidPresentStaging += _ => m_Ran.Add("view");
        stagings.DidAttachStagedPieces += _ => m_Ran.Add("pieces");

        Host.Step(2);

        Assert.Equal("pieces view rigs spots sockets pan controls rigs spots sockets pan controls", string.Join(' ', m_Ran));
    }

    [Fact]
    public void Nothing_moves_or_sounds_until_all_checks_pass_at_once_or_while_the_scene_is_paused()
    {
        var controller = Open();
        controller.Object.Author<SpotManager>().AddDriver(Step("spots"));
        var isReady = false;
        controller.IsReadyCheck += () => isReady;
        Expect(runs: false);

        isReady = true;
        Expect(runs: true);
        // Once the scene has started, a check that fails again must not stop it; only the pause
        // does.
        isReady = false;
        Expect(runs: true);

        controller.IsPaused = true;
        Expect(runs: false);
        controller.IsPaused = false;
        Expect(runs: true);

        void Expect(bool runs)
        {
            m_Ran.Clear();
            Host.Step(2);
            Assert.Equal(runs ? 2 : 0, m_Ran.Count);
            Assert.Equal([runs, runs, runs], AudioSwitches);
        }
    }

    [Theory]
    [InlineData(true, "home", 0f)]
    [InlineData(false, "restored", 1f)]
    public void The_music_fades_only_if_the_way_home_is_open(bool isOpen, string outcome, float volume)
    {
        var shell = new Shell(m_Ran, isOpen);
        // The shell is held statically and is set before the controller exists, which later hands
        // it the action kept in Button.
        PlaysetSceneController.Shell = shell;
        Open();
        // Seventy frames outlast the one-second fade-in at 60 frames a second, so the volume is
        // full before the press. Clearing the list then leaves only what the press causes.
        Host.Step(70);
        m_Ran.Clear();

        shell.Button!();
        Host.Step(40);

        Assert.Equal((outcome, volume), (Assert.Single(m_Ran), MusicManager.Instance!.MasterVolume));
    }

    private static PlaysetSceneController Open()
    {
        var root = new SceneObject("playset");
        root.Author<MusicManager>(music => music.m_StartFadeDuration = 1f);
        return root.Author<PlaysetSceneController>();
    }

    private Driver Step(string name) => new(() => m_Ran.Add(name));

    /// <summary>
    /// Implements all four driver interfaces, so that one recorder fits each manager.
    /// </summary>
    private sealed class Driver(Action update) : IUIElementDriver, ISocketDriver, ISpotDriver, IPartDriver
    {
        public int DriverPriority => 0;

        public void UpdateDriver() => update();
    }

    private sealed class Shell(List<string> calls, bool isOpen) : IPlaysetShell
    {
        public Action? Button { get; private set; }

        public bool CanGoHome => isOpen;

        public void GoHome() => calls.Add("home");

        public void ShowHomeButton(SceneObject content, Action action) => Button = action;

        public void RestoreHomeButton(SceneObject content) => calls.Add("restored");
    }
}
