using Standalone.Platforms;
using Standalone.Project;
using VantoApp;
using VantoApp.ContentDownloader;
using VantoApp.Project;
using VantoAudio;
using VantoBuild.AssetBundles;
using VantoCore.AssetBundles;
using VantoCore.EventSystems;
using VantoCore.Scenes;
using VantoDebug;
using VantoLocalization;
using VantoMixpanelBinding;
using VantoPlatform;
using VantoStore;
using VantoStore.Dev;

namespace Nestwick.Desktop;

/// <summary>Starts the game in the present host: the start-up hooks in their three moments, and the first scene.</summary>
public sealed class StartUp
{
    /// <summary>The scene that the game opens with.</summary>
    public const string FirstScene = "Shell/Bootstrap";

    private static readonly Action[] s_OnceCodeIsLoaded =
    [
        ServiceAssets.Fill,
        VantoLocalization.LocalizationUtil.Initialize,
        PluralizationRulesUtil.Initialize,
    ];

    private static readonly Action[] s_BeforeFirstScene =
    [
        DevUI.CreateDevUI,
        CrashLogger.Initialize,
        MixpanelUtil.Initialize,
        SearchAdUtil.InitializeAppleSearchAd,
        CloudContentDeliveryPrefs.Init,
        StoreContext.Init,
        LocaleFonts.FollowLocale,
        DebugContext.Init,
        VantoMoments.DebugContext.Init,
        SupportedPlatforms.Init,
        EventSystemProvider.Init,
        FrameRateCrashFix.TryGettingInstance,
        ProjectNavigator.Init,
        PlaysetShell.Install,
        CreatorHost.AddDeveloperPage,
        CreatorHost.BeginAtFirstFriend,
        StandaloneStoreAdaptorImpl.InitializeStandaloneStoreAdaptor,
    ];

    /// <summary>These run when the scene's objects are created and enabled, and before their first frame.</summary>
    private static readonly Action[] s_AfterFirstScene =
    [
        StoreOpeners.Install,
        VantoMoments.MomentsDevUI.Install,
        DeveloperLinks.Install,
        AudioManager.OnAppLoaded,
        LowDiskSpaceAssetBundleAdaptor.OnRuntimeSetCallback,
        RefreshAllContent.OnRefreshAllContent,
    ];

    private readonly Action? m_OnFailure;

    private StartUp(Action? onFailure) => m_OnFailure = onFailure;

    /// <summary>The first scene, once it runs: at once if it is packaged, after some frames if it lies in a bundle.</summary>
    public LoadedScene? Scene { get; private set; }

    /// <summary>Whether the game cannot start, for a reason that was logged.</summary>
    public bool HasFailed => Failure is not null;

    /// <summary>That reason, in words for the player.</summary>
    public string? Failure { get; private set; }

    /// <summary>Begins the start.</summary>
    /// <param name="scenePath">The first scene.</param>
    /// <param name="onFailure">Called if content is missing or damaged.</param>
    public static StartUp Begin(string scenePath = FirstScene, Action? onFailure = null)
    {
        var start = new StartUp(onFailure);
        start.Try(() =>
        {
            ContentStore.Check();
            NameTheApp();
            Run(s_OnceCodeIsLoaded);
            Run(s_BeforeFirstScene);
            if (IsBundled(scenePath)) AssetBundleLoader.Instance?.StartRoutine(start.OpenFromBundles(scenePath));
            else start.Open(scenePath);
        });
        return start;
    }

    /// <summary>Comes first: the folders of the player's files are named after the app.</summary>
    private static void NameTheApp()
    {
        var product = PlatformUtil.GetSettings<ProductInfo>()
            ?? throw new ContentException("The packaged content has no product information.");
        (AppFacts.Company, AppFacts.ProductName) = ("Vanto", product.DisplayName);
        (AppFacts.Identifier, AppFacts.Version) = (product.Identifier, product.Version);
    }

    private static void Run(Action[] hooks)
    {
        foreach (var hook in hooks) Guarded.Run(hook);
    }

    private static bool IsBundled(string scenePath)
    {
        var scenes = Packaged.Load<SceneMap>(nameof(SceneMap))?.Values
            ?? throw new ContentException("The packaged content has no scene map.");
        foreach (var scene in scenes)
        {
            if (SceneMap.AssetPathToScenePath(scene.AssetPath) == scenePath) return scene.AssetBundleName is { Length: > 0 };
        }

        var known = scenes.Select(scene => SceneMap.AssetPathToScenePath(scene.AssetPath));
        throw new ContentException($"There is no scene \"{scenePath}\". There are: {string.Join(", ", known)}.");
    }

    /// <summary>No navigator is there to load the scene's bundles, so all of them are loaded and held for the whole run.</summary>
    private IEnumerator OpenFromBundles(string scenePath)
    {
        var requests = AssetBundleMap.Instance.AssetBundleNamesToMetadata.Keys.Select(AssetBundleLoader.LoadAsync).ToList();
        foreach (var request in requests) yield return request;
        Try(() =>
        {
            if (requests.Find(request => request.assetBundle is null) is { } failed) throw new ContentException($"{failed.error}.");
            Open(scenePath);
        });
    }

    private void Open(string scenePath)
    {
        Scene = SceneLoader.LoadFirst(scenePath);
        Run(s_AfterFirstScene);
    }

    private void Try(Action step)
    {
        try
        {
            step();
        }
        catch (ContentException exception)
        {
            Failure = $"The game cannot start. {exception.Message}";
            Log.Error(Failure);
            m_OnFailure?.Invoke();
        }
    }
}
