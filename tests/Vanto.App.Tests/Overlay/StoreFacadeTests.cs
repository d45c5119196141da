/*
 * Checks what the open overlay does to the game around it: pausing the scene, silencing the sound,
 * turning away further entries and refreshing the account when the app returns. The constructor
 * adds a scene whose controller just stores the pause flag, and Content reads that flag together
 * with the volume. Views are opened and closed with the helpers of the base class.
 */
using VantoNavigation;
using VantoStore;

namespace Tests.Overlay;

public sealed class StoreFacadeTests : OverlayTest
{
    private readonly PausableScene m_Scene;

    public StoreFacadeTests()
    {
        TestContent.AddScene("Assets/Scene.scn", () => []);
        var top = SceneObject.Asleep("Scene");
        m_Scene = top.Add<PausableScene>();
        World.Add("Assets/Scene.scn", top);
    }

    private (bool Paused, float Volume) Content
    {
        // Reading this advances the game by 65 frames, which gives pause and volume time to
        // settle.
        get
        {
            Host.Step(65);
            return (m_Scene.IsPaused, SoundListener.Volume);
        }
    }

    [Theory]
    [InlineData(true, true, false, true)]
    [InlineData(true, false, false, false)]
    [InlineData(false, true, false, true)]
    [InlineData(true, false, true, true)]
    [InlineData(false, true, true, true)]
    public void Pause_and_silence_follow_the_views_and_end_with_the_last(bool firstPauses, bool secondPauses, bool keepsFirst, bool paused)
    {
        Open(Loader("First", firstPauses));
        Assert.Equal((firstPauses, firstPauses ? 0f : 1f), Content);

        // If the first view is replaced, only the second one's wish counts; if it is kept, a pause
        // wanted by either holds.
        Open(Loader("Second", secondPauses), keepsFirst);
        Assert.Equal((paused, paused ? 0f : 1f), Content);

        if (keepsFirst)
        {
            Close();
            // In the last row the first view does not ask for a pause itself, yet the pause holds
            // until that view has closed too.
            Assert.Equal((true, 0f), Content);
        }

        Close();
        Assert.Equal((false, 1f), Content);
    }

    [Fact]
    public void A_view_that_does_not_pause_leaves_pause_and_volume_as_it_found_them()
    {
        (m_Scene.IsPaused, SoundListener.Volume) = (true, 0.4f);

        Open(Loader("Quiet", pauses: false));
        Close();

        Assert.Equal((true, 0.4f), Content);
    }

    [Fact]
    public void An_entry_is_dropped_for_good_while_a_view_is_open()
    {
        Open(Loader("Open"));

        Facade.OpenAndGoToOnboarding("Title", Note("closed"), null);
        // Idle straight after the call: the entry was not queued, so closing the open view does
        // not bring it up later.
        Assert.False(Runner.IsBusy);
        Close();

        Assert.Empty(Calls);
        Assert.True(Facade.IsReady);
    }

    [Fact]
    public void The_account_is_refreshed_when_the_app_comes_back()
    {
        Assert.IsAssignableFrom<IStoreModel>(StoreServices.Get<IStoreModel>()).Account.OnAccountDataUpdated = Note("refreshed");

        Host.Minimise();
        // Going to the background must not refresh; the single call comes with the return.
        Assert.Empty(Calls);
        Host.Restore();

        Assert.Equal(["refreshed"], Calls);
    }

    private sealed class PausableScene : SceneController, IPausableSceneController
    {
        public bool IsPaused { get; set; }
    }
}
