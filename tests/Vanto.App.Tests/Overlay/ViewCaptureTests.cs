using System.IO;
using VantoLocalization;
using VantoStore;
using VantoStore.Dev;
using Tool = VantoStore.Dev.StoreLocalizationViewController;

namespace Tests.Overlay;

public sealed class ViewCaptureTests : GameTest
{
    private readonly Tool m_Tool;

    public ViewCaptureTests()
    {
        Preferences.SetInt("VantoStore.Dev.StoreDevLocalizationViewController.Index", 7);
        m_Tool = new SceneObject("Tool").Author<Tool>(tool => tool.m_Views =
            [SceneObject.Asleep("A").Add<View>(), SceneObject.Asleep("B").Add<ActionView>(), SceneObject.Asleep("C").Add<View>()]);
        new SceneObject("Canvas", m_Tool.Transform).Author<Canvas>();
        Host.Step(3);
    }

    private string? Shown => m_Tool.View?.Object.Name;

    [Fact]
    public void Keys_and_window_go_round_the_views_and_languages_and_only_one_view_shows()
    {
        Assert.Equal("C", Shown);

        Host.Click(">", ">");
        foreach (var key in new[] { KeyboardKey.Left, KeyboardKey.Left, KeyboardKey.Left, KeyboardKey.Comma })
        {
            Host.Press(key);
            Host.Step();
        }

        Host.Step(3);
        Assert.Equal(("B", 3), (Shown, m_Tool.SpawnedViews.Count));
        Assert.Single(World.FindAll<View>());
        Assert.Equal("pt-BR", Locale.Current.PreferredLanguages[0].Identifier);
    }

    [Theory]
    [InlineData(false, false, "BCA")]
    [InlineData(true, true, "ABC")]
    public void A_cycle_shows_each_view_in_each_language_and_leaves_its_table(bool restarts, bool allLanguages, string order)
    {
        var (seen, ends) = (new List<string>(), 0);
        (m_Tool.Index, m_Tool.m_CaptureOutputType) = (0, Tool.CaptureOutputTypes.CSVCapture);
        m_Tool.OnAutomatedCaptureComplete += _ => ends++;

        m_Tool.StartAutomatedCapture(new(restarts, 0.05f, allLanguages), () => ends++);
        m_Tool.StartAutomatedCapture(new(), () => ends += 10);
        for (var progress = 0f; m_Tool.IsCycling; Host.Step())
        {
            if (m_Tool.AutoPlayProgress > progress) seen.Add(Shown!);
            progress = m_Tool.AutoPlayProgress;
        }

        Host.Step(2);
        Assert.Equal(string.Concat(Enumerable.Repeat(order, allLanguages ? 9 : 1)), string.Concat(seen));
        Assert.Equal((2, null), (ends, Shown));
        Assert.Equal("en", Locale.Current.PreferredLanguages[0].LanguageCode);
        Assert.Contains("View type View is used 2 times; C is 2/2", TakeInfos());
        Assert.Equal("GUID, Name, Image", File.ReadAllText(Path.Combine(Tool.LastOutputFilePath, "CSVViewScreens.csv")));
    }

    [Fact]
    public void Escape_ends_a_cycle_and_brings_the_window_back_and_then_hides_it()
    {
        Host.Click("Start Cycling Through Screens");
        Assert.True(m_Tool.IsCycling);

        foreach (var isVisible in new[] { true, false })
        {
            Host.Press(KeyboardKey.Escape);
            Host.Step();
            Assert.Equal((false, isVisible), (m_Tool.IsCycling, m_Tool.IsGuiVisible));
        }
    }
}
