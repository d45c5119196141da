using Nestwick.Desktop;
using VantoDebug;
using VantoStore;
using VantoStore.Dev;

namespace Tests.Game;

/// <summary>The developers' ways into the flows for parents, in the real game and without any service.</summary>
public sealed class OpenersTests : RoadTest
{
    public static TheoryData<string> Names => [.. StoreOpeners.All.Select(opener => opener.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void A_link_opens_each_flow_and_no_call_leaves(string name)
    {
        (AppFacts.IsForDeveloper, AppFacts.LaunchAddress) = (true, $"nestwick://open?navigateto=dev/{name}");
        StartUp.Begin("Shell/Error");

        Host.StepUntil(() => World.FindFirst<View>() is not null);
        Host.Step(120);

        Assert.Equal(0, WebCall.SentCount);
    }

    [Fact]
    public void The_page_opens_the_update_prompt_with_a_made_up_version_and_closing_it_lets_the_game_go_on()
    {
        (AppFacts.IsForDeveloper, AppFacts.LaunchAddress) = (true, "nestwick://open?navigateto=dev/Store");
        StartUp.Begin("Shell/Error");
        Host.Step(10);

        Host.Click(TestGui.PixelOf("Server", 0));
        Host.Click("UpdateAvailable");
        Host.Click("update");
        Host.StepUntil(Shows<AppUpdateView>);
        Host.Tap(PlaceOf(World.FindFirst<AppUpdateView>()!.CloseButton));
        Host.StepUntil(() => !StandaloneStore.IsOverlayOpen);

        Host.StepUntil(() => SoundListener.Volume == 1f);
    }

    [Fact]
    public void The_page_swaps_the_account_for_a_mock_and_back()
    {
        (AppFacts.IsForDeveloper, AppFacts.LaunchAddress) = (true, "nestwick://open?navigateto=dev/Store");
        StartUp.Begin("Shell/Error");
        Host.Step(10);

        Host.Click("Server");
        Host.Click("SignedIn");
        Assert.True(StandaloneStore.Facade!.StoreModel!.Account is MockAccountModel { IsUserSignedIn: true });

        Host.Click("SignedIn", "Server");
        Assert.IsType<AccountModel>(StandaloneStore.Facade.StoreModel.Account);
    }

    [Fact]
    public void A_player_has_neither_page_nor_links()
    {
        AppFacts.LaunchAddress = "nestwick://open?navigateto=dev/share";
        StartUp.Begin("Shell/Error");
        Host.Step(30);

        Assert.False(DevUI.Instance.HasPage("Store"));
        Assert.False(StandaloneStore.IsOverlayOpen);
    }
}
