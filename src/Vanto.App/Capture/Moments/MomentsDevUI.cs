/*
 * Draws a developer page that shows the state of the moments cache and lets a developer act on it.
 * Install creates the component and hands DrawDevUI to DevUI, which draws a summary and three
 * sections that open and close. Most values are read anew on each draw through Adaptor and Cache,
 * both null while no adaptor is installed; the cache report is kept in DevParams instead, because
 * making it reads the disk. Watch renews that report when a processing pass ends, and
 * OnMomentWasCached when a moment is added.
 */
using System.IO;
using VantoDebug;
using VantoUtils;

namespace VantoMoments;

/// <summary>The page "Moments": shows why moments are or are not uploaded, saves a test moment, and starts a pass by hand.</summary>
public sealed class MomentsDevUI : Component
{
    /// <summary>
    /// StartRoutine and IsRunningRoutine must be given the same key, or the button could not tell
    /// that a capture is running.
    /// </summary>
    private const string CoKeyDevCapture = "DevCapture";
    /// <summary>
    /// Digits without the leading #, which Colored adds; Title and Info pass theirs to Sized with
    /// it.
    /// </summary>
    private const string Red = "FF0000FF", Green = "00FF00FF", Blue = "0000FFFF";
    private const float Gap = 10f, Indent = 25f;

    private static readonly PerRun<GuiStyle> s_ButtonStyle = new(() => Gui.Skin.Button with { FixedHeight = 50f, FixedWidth = 300f });

    private readonly DevUIParams m_DevParams = new();
    /// <summary>
    /// The cache whose OnProcessingDidComplete this page listens to, or null. Assign it through
    /// Watch, or a handler is left behind on the old cache.
    /// </summary>
    private MomentsCache? m_Watched;

    /// <summary>Which sections are open, and the last report on the cache.</summary>
    public DevUIParams DevParams => m_DevParams;

    /// <summary>Whether a test moment is being made.</summary>
    public bool IsCapturing => Routines.IsRunningRoutine(CoKeyDevCapture);

    // The page asks some times a frame, and each question without an adaptor would log a warning.
    private static IMomentsAdaptor? Adaptor => MomentsAdaptor.Installed;

    /// <summary>
    /// Asks for the adaptor first, so that MomentsCache.Instance is not touched without one.
    /// Readers must expect null.
    /// </summary>
    private static MomentsCache? Cache => Adaptor is null ? null : MomentsCache.Instance;

    private static string AccountId => Adaptor?.GetCurrentAccountId() ?? "";

    private static bool IsProcessing => Cache?.IsProcessing == true;

    /// <summary>
    /// Without a cache this reads false, and setting it does nothing.
    /// </summary>
    private static bool IsDeletingMomentsWithoutUploading
    {
        get => Cache?.DeleteMomentsWithoutUploading == true;
        set => Cache?.DeleteMomentsWithoutUploading = value;
    }

    /// <summary>
    /// Made on first use and then kept, because IsCapturing must ask the same helper that started
    /// the routine.
    /// </summary>
    private RoutineHelper Routines => field ??= new(this);

    /// <summary>Blue cannot be read on the skin's dark plates.</summary>
    private GuiStyle LightPlate => field ??= Gui.Skin.Label with { Background = new(0.85f, 0.85f, 0.9f) };

    /// <summary>Start-up hook: offers the page, to developers only.</summary>
    public static void Install()
    {
        // The page is added with availableInRelease set, so it is this test that decides who gets
        // it.
        if (!AppFacts.IsForDeveloper) return;
        var item = new SceneObject(nameof(MomentsDevUI));
        item.KeepAcrossScenes();
        var panel = item.Add<MomentsDevUI>();
        DevUI.AddPage("Moments", panel, panel.DrawDevUI, silent: true, availableInRelease: true);
    }

    /// <summary>Draws the whole page.</summary>
    public void DrawDevUI(DevUI.DevUIPage page)
    {
        // A title may install its adaptor after this page.
        if (m_Watched != Cache) Watch(Cache);

        DrawSummary();
        DrawSection("Capture Details", ref DevParams.ShowSectionCapture, DrawCapture);
        DrawSection("Cache Details", ref DevParams.ShowSectionCache, DrawCache);
        DrawSection("Processing Details", ref DevParams.ShowSectionProcessing, DrawProcessing);
    }

    /// <summary>
    /// OnMomentWasCached is a static event and would hold on to this component, so OnDisabled must
    /// undo both subscriptions.
    /// </summary>
    protected override void OnEnabled()
    {
        MomentsCache.OnMomentWasCached += OnMomentWasCached;
        Watch(Cache);
    }

    protected override void OnDisabled()
    {
        MomentsCache.OnMomentWasCached -= OnMomentWasCached;
        Watch(null);
    }

    private static string Title(string text) => Sized(text, "#1DA0DF", 16);

    private static string Info(string text) => Sized(text, "#FBF4A2", 12);

    private static string Sized(string text, string color, int size) => $"<color={color}><size={size}>{text}</size></color>";

    private static string Colored(string text, string color) => $"<color=#{color}>{text}</color>";

    /// <summary>
    /// Null counts as false: with no cache, Flag(Cache?.CanDoProcessingNow) shows a red False.
    /// </summary>
    private static string Flag(bool? value) => value == true ? Colored("True", Green) : Colored("False", Red);

    private static bool Button(string text, bool isUsable = true)
    {
        var wasEnabled = Gui.Enabled;
        // The &= can only narrow, so a button stays disabled where the GUI already was. The old
        // state is put back below, so that later controls are not affected.
        Gui.Enabled &= isUsable;
        var isTapped = GuiLayout.Button(text, s_ButtonStyle.Value);
        Gui.Enabled = wasEnabled;
        return isTapped;
    }

    private static void DrawSection(string name, ref bool isOpen, Action drawContent)
    {
        GuiLayout.Space(Gap);
        using var box = GuiLayout.Column(Gui.Skin.Box);
        var wasOpen = isOpen;
        isOpen = GuiLayout.Toggle(isOpen, $"{(isOpen ? "" : "Show ")}{name}", s_ButtonStyle.Value);
        // Goes by the state before the toggle, so a tap changes which controls are drawn only from
        // the next call on.
        if (!wasOpen) return;

        using var indented = GuiLayout.Row();
        GuiLayout.Space(Indent);
        using (GuiLayout.Column()) drawContent();
    }

    private static void DrawSignedOut()
    {
        using var row = GuiLayout.Row(Gui.Skin.Box);
        GuiLayout.Label($"AccountId: {Colored("Not Logged In", Red)}", size: new(MinWidth: s_ButtonStyle.Value.FixedWidth));
        GuiLayout.Label(Info("A user must be logged in to save Moments"));
    }

    private static void DrawCapture()
    {
        GuiLayout.Label(Info("This is the current info that will be inserted into a new Moment:"));
        GuiLayout.Label($"TopicId: {Adaptor?.GetCurrentTopicId()}");
        GuiLayout.Label($"ActivityType: {Adaptor?.GetCurrentActivityType()}");
        GuiLayout.Label($"ActivityId: {Adaptor?.GetCurrentActivityId()}");
    }

    private static void DrawProcessing()
    {
        // Read once, so that the label, the address and the button agree within one draw even when
        // the tap changes the setting.
        var deletes = IsDeletingMomentsWithoutUploading;
        GuiLayout.Label(deletes ? Colored("Handling: delete without contacting server", Red) : Colored("Handling: contact server", Green));
        if (!deletes) GuiLayout.Label($"URL: {Adaptor?.GetUploadUrl()}");
        if (Button(deletes ? "Set Handling To: Server" : "Set Handling To: Delete")) IsDeletingMomentsWithoutUploading = !deletes;

        GuiLayout.Label($"Can Do Processing Now?: {Flag(Cache?.CanDoProcessingNow)}");
        GuiLayout.Label($"- IsConnectionOkForUpload: {Flag(Cache?.IsConnectionOkForUpload)}");
        GuiLayout.Label($"- IsProjectStateOkForProcessing: {Flag(Cache?.IsProjectStateOkForProcessing)}");
        GuiLayout.Label($"- IsUserSignedIn: {Flag(Cache?.IsUserSignedIn)}");
        GuiLayout.Space(Gap);
        GuiLayout.Label($"Is Processing?: {Flag(IsProcessing)}");
        if (Button("Start Processing", !IsProcessing)) Cache?.StartProcessingUpdate();
    }

    private static IEnumerator CaptureTestMoment()
    {
        // Hiding comes first and two more frames go by, so that the page is not in the picture,
        // which is taken at the end of a frame.
        DevUI.Current?.Hide();
        yield return null;
        yield return null;
        yield return Wait.EndOfFrame;

        var picture = Host.Current!.TakePicture();
        Moment.Create().SetMessage("Debug Moment").AddImage(picture).Save();
        // Destroyed only after Save has returned, because the moment is built from this picture.
        picture.Destroy();
        DevUI.Current?.Show();
    }

    private void DrawSummary()
    {
        using var box = GuiLayout.Column(Gui.Skin.Box);
        GuiLayout.Label(Title("Summary"));
        using (GuiLayout.Row())
        {
            GuiLayout.Label($"Can Process: {Flag(Cache?.CanDoProcessingNow)}");
            GuiLayout.Label($"Is Processing: {Flag(IsProcessing)}");
        }

        if (AccountId == "") DrawSignedOut();
        else GuiLayout.Label($"AccountId: {AccountId} ({Adaptor?.GetCurrentAccountEmail()})");

        if (IsDeletingMomentsWithoutUploading)
        {
            using var row = GuiLayout.Row(Gui.Skin.Box);
            GuiLayout.Label(Colored("Moments are being deleted without attempting to upload", Red));
            if (Button("Enable real uploads")) IsDeletingMomentsWithoutUploading = false;
        }

        // IsCapturing stays true until the routine ends, which keeps a second tap from starting
        // another capture meanwhile.
        if (Button("Save a New Moment", !IsCapturing && AccountId != "")) Routines.StartRoutine(CoKeyDevCapture, CaptureTestMoment());
    }

    private void DrawCache()
    {
        if (AccountId == "") DrawSignedOut();
        else
        {
            GuiLayout.Label($"AccountId: {AccountId}");
            GuiLayout.Label($"Account folder: {MomentsCache.GetAccountUploadFolder(AccountId)}");
        }

        using (GuiLayout.Row())
        {
            GuiLayout.Label($"Last check: {DevParams.CacheCheckResult}");
            if (Button("Refresh Cache Check", AccountId != "")) RefreshCacheCheck();
        }

        using var box = GuiLayout.Column(Gui.Skin.Box);
        GuiLayout.Label(Colored("Configuration", Blue), LightPlate);
        GuiLayout.Label(MomentsCache.Configuration.ToString(pretty: true));
    }

    private void Watch(MomentsCache? cache)
    {
        // Unsubscribing comes first, so watching the same cache twice still leaves one handler.
        // Null on either side is skipped.
        m_Watched?.OnProcessingDidComplete -= RefreshCacheCheck;
        m_Watched = cache;
        m_Watched?.OnProcessingDidComplete += RefreshCacheCheck;
    }

    private void OnMomentWasCached(Moment moment) => RefreshCacheCheck();

    private void RefreshCacheCheck()
    {
        // The pattern matches a string of at least one character; when nobody is signed in, the
        // last report stays as it was.
        if (AccountId is not [_, ..] id) return;
        var folder = MomentsCache.GetAccountUploadFolder(id);
        // Counts what AllIn returns without testing IsComplete, so the number can include folders
        // that UploadPass skips.
        DevParams.CacheCheckResult = Directory.Exists(folder)
            ? $"{MomentFolder.AllIn(folder).Length} moments cached for {id}"
            : $"No cache folder for {id}";
    }

    /// <summary>What the page remembers.</summary>
    public sealed class DevUIParams
    {
        /// <summary>
        /// These flags must be fields, not properties, since DrawSection takes them by ref.
        /// </summary>
        public bool ShowSectionCapture;
        public bool ShowSectionCache;
        public bool ShowSectionProcessing;
        public string CacheCheckResult = "";
    }
}
