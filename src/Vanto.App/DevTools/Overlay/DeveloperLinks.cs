using System.Text.RegularExpressions;
using VantoDeepLinking;
using VantoStore;

namespace VantoDebug;

/// <summary>Follows links like "navigateto=dev/Console" to a page of the overlay or to an opener, for developers only.</summary>
public sealed class DeveloperLinks : IDeepLinkNavigateAction
{
    private const string Prefix = "dev/";

    /// <summary>Pages and openers come with their owners' first frames, which may lie a scene load away.</summary>
    private const int FramesOfPatience = 300;

    private static readonly PerRun<OrderedDictionary<string, Action>> s_Openers = new(() => []);

    /// <summary>What else a link can open, by name; each is called once no view is open.</summary>
    public static OrderedDictionary<string, Action> Openers => s_Openers.Value;

    public Regex Test { get; } = new($"^{Prefix}");

    /// <summary>Start-up hook, after the first scene: joins the navigator and follows the link that opened the game.</summary>
    public static void Install()
    {
        if (!AppFacts.IsForDeveloper) return;
        DeepLinkNavigator.NavigateActions.Add(new DeveloperLinks());
        if (AppFacts.LaunchAddress is not null) DeepLinkNavigator.NavigateTo(DeepLinkHandler.NavigateTo, null, null, null);
    }

    public void NavigateTo(string navigateToValue, Action<string>? requestNavigate, Action? pauseAction, Action? resumeAction) =>
        DevUI.Instance.StartRoutine(Open(navigateToValue[Prefix.Length..]));

    private static IEnumerator Open(string name)
    {
        var overlay = DevUI.Instance;
        for (var frames = 0; frames < FramesOfPatience; frames++)
        {
            yield return null;
            if (overlay.ShowPage(name)) yield break;
            if (!Openers.TryGetValue(name, out var open)) continue;

            while (StandaloneStore.IsOverlayOpen) yield return null;
            open();
            yield break;
        }

        var known = overlay.Pages.Select(page => page.Name).Concat(Openers.Keys);
        Log.Warning($"No page or opener is called \"{name}\". There are: {string.Join(", ", known)}.", overlay);
    }
}
