using VantoLayout;
using VantoTouch;

namespace VantoDebug;

/// <summary>
/// The developer overlay: pages and floating windows above everything else, opened by holding the upper left corner.
/// It stands in the log's chain of handlers and keeps a console of all that passes.
/// </summary>
public sealed partial class DevUI : Component, ILogHandler, ISingleTouchObserver
{
    internal const string SkinPath = "DevUISkin";

    /// <summary>Before everything else, open views included.</summary>
    private const int TouchPriority = int.MaxValue;

    private const int GuiDepth = 1000;
    private const float UnscaledDpi = 96f;

    private static readonly PerRun<DevUI?> s_Current = new();

    [Authored] internal GuiSkin? m_Skin;

    private readonly List<DebugGuiClient> m_Clients = [];
    private ILogHandler? m_DefaultLogHandler;
    private BugReporter? m_Reporter;
    private Rect m_ToastsRect;
    private DebugCamera m_Camera = null!;
    private OverlayWindow m_Window = null!;

    /// <summary>What shows of the overlay, apart from toasts and clients.</summary>
    public enum DevUIState { Hidden = 0, Button = 1, Visible = 2, Minimized = 3 }

    /// <summary>The half of the screen that the window covers.</summary>
    public enum WindowLocation { Top = 0, Bottom = 1, Left = 2, Right = 3 }

    /// <summary>The overlay, if there is one.</summary>
    public static DevUI? Current => s_Current.Value.OrNull();

    /// <summary>The overlay; made whenever none is alive, even while the game quits.</summary>
    public static DevUI Instance => Current ?? new SceneObject(nameof(DevUI)).Add<DevUI>();

    /// <summary>What shows.</summary>
    public DevUIState State
    {
        get;
        set
        {
            if (field == value) return;
            (field, StateStartTime) = (value, FrameClock.Time);
            m_Window.RestartHold(value);
        }
    }

    /// <summary>The game's time at the last change of <see cref="State"/>.</summary>
    public float StateStartTime { get; set; }

    /// <summary>The seconds since then.</summary>
    public float StateTime => FrameClock.Time - StateStartTime;

    /// <summary>The pixels to a unit of the overlay.</summary>
    public float Scale => Settings.Scale;

    /// <summary>Whether the window covers the whole screen rather than half of it.</summary>
    public bool IsFullScreen { get; set; }

    /// <summary>Which half that is.</summary>
    public WindowLocation WindowDockLocation
    {
        get => (WindowLocation)Settings.DockPopup.SelectedIndex;
        set => Settings.DockPopup.SelectedIndex = (int)value;
    }

    /// <summary>The pages, the three built-in ones first.</summary>
    public IReadOnlyList<DevUIPage> Pages => PageList.Pages;

    /// <summary>The page that the window shows.</summary>
    public int CurrentPageIndex { get => PageList.Popup.SelectedIndex; set => PageList.Popup.SelectedIndex = value; }

    /// <summary>The floating windows.</summary>
    public IReadOnlyList<DebugGuiClient> Clients => m_Clients;

    /// <summary>What the picture-in-picture camera follows; without anything it is off.</summary>
    public Transform? DebugCameraTarget { get => m_Camera.Target; set => m_Camera.Target = value; }

    /// <summary>Free text for <see cref="DrawBuildInfoPage"/>.</summary>
    public string CloudBuildInfo { get; set; } = "";

    internal OverlayStyles Styles { get; private set; } = null!;

    internal OverlayPages PageList { get; private set; } = null!;

    internal SettingsPage Settings { get; private set; } = null!;

    internal ConsolePage Console { get; private set; } = null!;

    /// <summary>Start-up hook: makes the overlay, so that the console misses nothing.</summary>
    public static void CreateDevUI() => _ = Instance;

    /// <summary>Adds a page that lasts as long as its owner; null if the name is taken or it is not to be in released games.</summary>
    public static DevUIPage? AddPage(string name, Node? contextObject, DrawPage? onPageDraw, PostDrawPage? onPostPageDraw = null,
        bool silent = false, bool availableInRelease = false) =>
        Instance.HasPage(name) || !availableInRelease
            ? null
            : Instance.PageList.Add(new(name, onPageDraw, onPostPageDraw) { ContextObject = contextObject }, silent);

    /// <summary>Adds a page about several objects; null if it is not to be in released games.</summary>
    public static DevUIPage? AddGroupPage(string name, List<SceneObject>? objects, DrawPage? onPageDraw,
        PostDrawPage? onPostPageDraw = null, bool silent = false, bool availableInRelease = false) =>
        availableInRelease ? Instance.PageList.Add(new(name, onPageDraw, onPostPageDraw) { ContextGroup = objects }, silent) : null;

    /// <summary>Adds a floating window, switched off; null if it is not to be in released games.</summary>
    public static DebugGuiClient? AddDebugGuiClient(string name, Node? contextObject, DebugGuiHandler? handler,
        bool silent = false, bool availableInRelease = false) =>
        AddDebugGuiClient(name, contextObject, handler, null, silent, availableInRelease);

    /// <summary>Adds a floating window that keeps the touches on it from the scene.</summary>
    public static DebugGuiClient? AddDebugGuiClient(string name, Node? contextObject, DebugGuiHandler? handler,
        Func<Vector2, bool>? hitTest, bool silent = false, bool availableInRelease = false)
    {
        if (!availableInRelease) return null;
        var client = new DebugGuiClient(name, contextObject, handler) { HitTestGuiPositionImpl = hitTest };
        Instance.m_Clients.Add(client);
        if (!silent) Log.Info($"DevUI: Added Client: {name}", contextObject);
        return client;
    }

    /// <summary>Draws a table of the objects of a group page.</summary>
    public static void DefaultDrawGroupPage(DevUIPage page) => GroupPage.Draw(Instance, page);

    /// <summary>Has the picture-in-picture camera follow something.</summary>
    public static void LookAt(Transform? target) => Instance.DebugCameraTarget = target;

    /// <summary>The transform of a living component or object; null for anything else.</summary>
    public static Transform? GetObjectTransform(object? context) =>
        context.OrNull() switch { Component component => component.Transform, SceneObject item => item.Transform, _ => null };

    /// <summary>The default scale: the screen's pixels to a point, but no less than the desktop enlarges its own texts by.</summary>
    public static float GetScreenScale() => MathF.Max(ScreenUtility.PointsToPixelsRatio, Display.Dpi / UnscaledDpi);

    /// <summary>Where the window lies, in GUI units.</summary>
    public static Rect GetBaseWindowRect(WindowLocation location, float scale, bool isFullScreen)
    {
        var (width, height) = (Display.Width / scale, Display.Height / scale);
        return isFullScreen ? new(0f, 0f, width, height) : location switch
        {
            WindowLocation.Top => new(0f, 0f, width, height / 2f),
            WindowLocation.Bottom => new(0f, height / 2f, width, height / 2f),
            WindowLocation.Left => new(0f, 0f, width / 2f, height),
            _ => new(width / 2f, 0f, width / 2f, height),
        };
    }

    /// <summary>The viewport of the picture-in-picture camera: a corner that the window leaves free.</summary>
    public static Rect GetDebugCameraRect(WindowLocation location) => new(
        location is WindowLocation.Bottom or WindowLocation.Left ? 0.75f : 0f,
        location is WindowLocation.Bottom or WindowLocation.Right ? 0.75f : 0f, 0.25f, 0.25f);

    /// <summary>Opens the window.</summary>
    public void Show() => State = DevUIState.Visible;

    /// <summary>Closes the window.</summary>
    public void Hide() => State = DevUIState.Hidden;

    /// <summary>Opens the window on the page of a name; false, and nothing happens, if there is none.</summary>
    public bool ShowPage(string name)
    {
        if (PageList.IndexOf(name) is not (>= 0 and var index)) return false;
        CurrentPageIndex = index;
        Show();
        return true;
    }

    /// <summary>Whether a page has exactly this name.</summary>
    public bool HasPage(string name) => PageList.IndexOf(name) >= 0;

    /// <summary>Draws a page that shows <see cref="CloudBuildInfo"/>.</summary>
    public void DrawBuildInfoPage(DevUIPage page) => GuiLayout.Label(CloudBuildInfo);

    /// <summary>Whether the overlay covers a pixel, counted from the lower left corner of the screen.</summary>
    public bool HitTest(Vector2 screenPoint)
    {
        var point = new Vector2(screenPoint.X, Display.Height - screenPoint.Y) / Scale;
        foreach (var client in m_Clients)
        {
            if (client.IsEnabled && client.HitTestGuiPositionImpl?.Invoke(point) is true) return true;
        }

        return m_ToastsRect.Contains(point) || m_Window.Covers(point) || Graph.AnyCovers(point);
    }

    public bool OnTouchBegan(Touch touch) => HitTest(touch.Position);

    public void OnTouchMoved(Touch touch) { }

    public void OnTouchEnded(Touch touch) { }

    public void OnTouchCancelled(Touch touch) { }

    protected override void OnCreated()
    {
        (m_DefaultLogHandler, Log.Handler) = (Log.Handler, this);
        s_Current.Value = this;
        Object.KeepAcrossScenes();
        Styles = new(m_Skin ??= Packaged.Load<GuiSkin>(SkinPath) ?? new());
        Settings = new(this);
        Console = new(this);
        PageList = new(Styles,
            new("Settings", Settings.Draw, Settings.DrawOpenLists) { ContextObject = this },
            new("External", _ => ClientsPage.Draw(m_Clients)) { ContextObject = this },
            new(ConsolePage.Name, Console.Draw) { ContextObject = this });
        m_Window = new(this);
        m_Camera = new(this);

        LoadConsoleMessageGroups();
        AddConsoleMessageGroup("Ungrouped", null, int.MinValue);
        AddConsoleMessageGroup(nameof(DevUI), this, int.MinValue + 1);
    }

    protected override void OnEnabled() => TouchDispatcher.Instance?.Add(this, TouchPriority);

    protected override void OnFirstFrame()
    {
        Object.Add<MemoryStatsWindow>();
        Object.Add<FrameRateStatsWindow>();
        Object.Add<LowDiskSpaceWindow>();
        Object.Add<DevUIRaycaster>();
        IsFullScreen = ScreenUtility.IsPhone;
        m_Reporter = BugReporter.Instance;
        m_Reporter.OnCreateBugReport += AddToReport;
    }

    protected override void OnFrame() => m_Camera.Follow();

    protected override void OnGui()
    {
        Gui.Depth = GuiDepth;
        if (Gui.Event == GuiEventType.Layout) UpdateConsole();
        DrawClients();
        if (Gui.Event == GuiEventType.Layout) PageList.RemoveInvalid();

        (Gui.Skin, Gui.Scale) = (Styles.Skin, Scale);
        Popup.LetOpenListsChoose();

        // Toasts hear of a press first, but lie under the window.
        Gui.Enabled = Gui.Event != GuiEventType.Press || !m_Window.Covers(Gui.PointerPosition);
        m_ToastsRect = Toasts.Draw(this);
        Gui.Enabled = true;
        m_Window.Draw();
    }

    protected override void OnDisabled() => TouchDispatcher.Instance?.Remove(this);

    protected override void OnDestroyed()
    {
        if (s_Current.Value == this) s_Current.Value = null;
        if (Log.Handler == this && m_DefaultLogHandler is not null) Log.Handler = m_DefaultLogHandler;
        m_Reporter?.OnCreateBugReport -= AddToReport;
    }

    private void AddToReport(BugReport report) => report.Add("appInfo", Json.DevUI.Create(this));

    private void DrawClients()
    {
        for (var i = m_Clients.Count - 1; i >= 0; i--)
        {
            var client = m_Clients[i];
            if (!client.ContextObject.IsAlive() || client.OnDebugGUI is null)
            {
                m_Clients.RemoveAt(i);
                Log.Warning($"DevUI: Removed Client: {client.Name}", client.ContextObject);
            }
            else if (client.IsEnabled)
            {
                Gui.Skin = Styles.Skin;
                client.OnDebugGUI();
            }
        }
    }
}
