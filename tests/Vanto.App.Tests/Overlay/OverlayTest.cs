/*
 * Sets up a store facade with a root canvas, a background and empty preferences, for tests that
 * open real views through the coordinator runner. Derived tests register views with Template or
 * Loader, start them through the facade or with Open, and call Settle to run frames until the
 * runner is idle. Callbacks made by Note append to Calls, which shows both what ran and in which
 * order.
 */
using VantoCore.Resources;
using VantoStore;
using static VantoStore.AnimatedViewBase;

namespace Tests.Overlay;

/// <summary>A test with the whole overlay on a bare stage, and views without looks.</summary>
public abstract class OverlayTest : GameTest
{
    /// <summary>
    /// The root and the preferences are registered as resources before the facade is created, so
    /// that both can be found from then on.
    /// </summary>
    protected OverlayTest()
    {
        var root = SceneObject.Asleep("Root");
        var canvas = new SceneObject("Canvas", root.Transform).Author<Canvas>();
        var background = canvas.Child<BackgroundView>().Object;
        background.Add<CanvasGroup>();
        background.Add<CanvasImage>();
        background.SetActive(false);
        root.Author<RootViewController>().m_CanvasRoot = canvas.Transform;
        TestContent.AddResource(RootViewController.ResourcePath, root);
        TestContent.AddResource(StorePrefs.ResourcePath, Prefs);
        Facade = new();
    }

    protected StorePrefs Prefs { get; } = new();

    protected StandaloneStoreFacade Facade { get; }

    protected ICoordinatorRunner Runner => Facade.CoordinatorRunner;

    /// <summary>What happened, in its order.</summary>
    protected List<string> Calls { get; } = [];

    /// <summary>
    /// The object is asleep while it is put together, and setUp runs last, so it can override the
    /// fade chosen here.
    /// </summary>
    protected static ResourceReference Template<T>(string name, Action<T>? setUp = null) where T : View
    {
        var item = SceneObject.Asleep(name);
        item.Add<CanvasRect>();
        item.Add<CanvasGroup>();
        item.Author<AnimatedViewBase>(view => view.m_TransitionInType = view.m_TransitionOutType = TransitionType.Fade);
        item.Author(setUp);
        return TestContent.AddResource(name, item);
    }

    protected Action Note(string call) => () => Calls.Add(call);

    protected ViewLoader<AnimatedView> Loader(string name, bool pauses = true) =>
        Facade.StoreFactory.CreateViewLoader<AnimatedView>(Template<AnimatedView>(name, view => view.m_PauseBackgroundContent = pauses));

    /// <summary>Steps until the runner has no task left, and tells how many frames that took.</summary>
    protected int Settle() => Host.StepUntil(() => !Runner.IsBusy);

    protected View Open(IViewLoader loader, bool keepPrevious = false)
    {
        Runner.OpenView(loader, animated: true, keepPrevious);
        Settle();
        return Assert.IsAssignableFrom<View>(loader.View);
    }

    protected void Close()
    {
        // A busy runner ignores the request, so call this after the previous transition has
        // settled.
        Runner.CloseIfNotBusy();
        Settle();
    }
}
