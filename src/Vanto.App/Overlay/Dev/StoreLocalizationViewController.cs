using VantoDebug;
using VantoLocalization;
using VantoTouch;
using VantoUtils;

namespace VantoStore.Dev;

/// <summary>
/// Shows the views of the overlay one by one, without any flow. Left and Right step through them, Up and Down through their pages,
/// Period and Comma through the languages; Space shows and hides a window, which can start a cycle through all.
/// </summary>
public sealed class StoreLocalizationViewController : Component, ISingleTouchObserver
{
    private const string CommandLineObjectName = "DoCommandLineAutomation";
    private const string IndexKey = "VantoStore.Dev.StoreDevLocalizationViewController.Index";
    private const string CoKeyAutoPlay = "Auto";
    private const string LastOutputFilePathKey = "VantoStore.StoreLocalization.LastOutputFilePath";
    private const int TouchPriority = 99999;

    [Authored] internal View[] m_Views = [];
    [Authored] internal CaptureOutputTypes m_CaptureOutputType;
    [Authored] internal bool m_IncludeAllLanguages;

    private readonly ViewGallery m_Gallery = new();
    private ViewGalleryWindow? m_Window;
    private AutoPlayConfig m_CurrentAutoPlayConfig;
    private Canvas? m_Canvas;
    private int m_CurrentLanguageIndex;

    /// <summary>Raised at the end of every cycle that was not stopped.</summary>
    public event Action<StoreLocalizationViewController>? OnAutomatedCaptureComplete;

    /// <summary>Which writer a cycle has.</summary>
    public enum CaptureOutputTypes { Default = 0, CSVCapture = 1 }

    /// <summary>The folder of the last cycle's writer, kept across runs.</summary>
    public static string LastOutputFilePath
    {
        get => Preferences.GetText(LastOutputFilePathKey);
        private set => Preferences.SetText(LastOutputFilePathKey, value);
    }

    /// <summary>Which template's turn it is, kept across runs.</summary>
    public int Index { get; set => Preferences.SetInt(IndexKey, field = Math.Clamp(value, 0, Math.Max(m_Views.Length - 1, 0))); }

    /// <summary>Whether a cycle runs.</summary>
    public bool IsCycling => Routines.IsRunningRoutine(CoKeyAutoPlay);

    /// <summary>Whether the window is wanted.</summary>
    public bool IsGuiEnabled { get; set; }

    /// <summary>Whether it shows: never during a cycle.</summary>
    public bool IsGuiVisible => IsGuiEnabled && !IsCycling;

    /// <inheritdoc cref="AutoPlayConfig.CaptureScreenshots"/>
    public bool IsCapturingScreens
    {
        get => m_CurrentAutoPlayConfig.CaptureScreenshots;
        set => m_CurrentAutoPlayConfig.CaptureScreenshots = value;
    }

    /// <inheritdoc cref="AutoPlayConfig.Restart"/>
    public bool RestartCycleFromBeginning { get => m_CurrentAutoPlayConfig.Restart; set => m_CurrentAutoPlayConfig.Restart = value; }

    /// <summary>Whether the window's cycle goes through all languages.</summary>
    public bool IncludeAllLanguages { get => m_IncludeAllLanguages; set => m_IncludeAllLanguages = value; }

    /// <summary>The seconds for which the window's cycle shows each view.</summary>
    public float NonCaptureCycleTime { get; set; } = 3f;

    /// <summary>How far the cycle has come, from 0 to 1.</summary>
    public float AutoPlayProgress { get; set; }

    /// <summary>What it shows now.</summary>
    public string AutoPlayInfo { get; set; } = "";

    /// <summary>Where the window is, in the units of the GUI.</summary>
    public Rect WindowRect { get; set; }

    /// <inheritdoc cref="CaptureOutputTypes"/>
    public CaptureOutputTypes CaptureOutputType => m_CaptureOutputType;

    /// <summary>The view that shows.</summary>
    public View? View => m_Gallery.Shown.View.OrNull();

    /// <summary>The clone of each template that has been shown.</summary>
    public IReadOnlyDictionary<View, View> SpawnedViews => m_Gallery.SpawnedViews;

    /// <summary>The canvas that they are on.</summary>
    public Canvas? Canvas => this.CachedInChildren(ref m_Canvas);

    /// <summary>Whether a script drives the tool, which a child object marks.</summary>
    public bool IsCommandLineCapture
    {
        get => Transform.Find(CommandLineObjectName) is not null;
        set
        {
            if (!value) Transform.Find(CommandLineObjectName)?.Object.DestroyNow();
            else if (!IsCommandLineCapture) _ = new SceneObject(CommandLineObjectName, Transform);
        }
    }

    private RoutineHelper Routines => field ??= new(this);

    /// <summary>Forgets whose turn it was.</summary>
    public static void ClearPlayerPrefs() => Preferences.Delete(IndexKey);

    /// <summary>Makes a language the player's only one, for later runs too.</summary>
    public static void SetLanguage(Language language)
    {
        LocaleProvider.WriteToAppPrefs(LocaleProvider.ReadFromAppPrefs() with { preferredLanguageIdentifiers = [language.Identifier] });
        Locale.Current = LocaleProvider.GetLocale();
    }

    /// <summary>Starts a cycle, unless one runs, and calls back when it is over.</summary>
    public void StartAutomatedCapture(AutoPlayConfig config, Action? callback = null)
    {
        if (IsCycling) return;
        Routines.StartRoutine(CoKeyAutoPlay, AutoPlay(config));
        StartRoutine(CallBack());

        IEnumerator CallBack()
        {
            while (IsCycling) yield return null;
            callback?.Invoke();
        }
    }

    /// <summary>Stops the cycle where it is, and tells whether there was one.</summary>
    public bool StopAutoPlay()
    {
        var wasCycling = IsCycling;
        Routines.StopRoutine(CoKeyAutoPlay);
        return wasCycling;
    }

    /// <summary>Does nothing: the tool has no label in the developer overlay.</summary>
    public void UpdateClientLabel() { }

    /// <summary>A task that shows the view before this one.</summary>
    public IEnumerator GoToPreviousView() => GoBy(-1);

    /// <summary>A task that shows the view after this one.</summary>
    public IEnumerator GoToNextView() => GoBy(1);

    public bool OnTouchBegan(Touch touch) =>
        IsGuiVisible && WindowRect.Contains(touch.Position with { Y = Display.Height - touch.Position.Y } / DevUI.Instance.Scale);

    public void OnTouchMoved(Touch touch) { }

    public void OnTouchEnded(Touch touch) { }

    public void OnTouchCancelled(Touch touch) { }

    internal void StartWindowCycle() => StartAutomatedCapture(m_CurrentAutoPlayConfig with
    {
        DelaySeconds = IsCapturingScreens ? 0.1f : NonCaptureCycleTime,
        IncludeAllLanguages = IncludeAllLanguages,
    });

    protected override void OnEnabled()
    {
        TouchDispatcher.Instance?.Add(this, TouchPriority);
        CanvasEvents.IsSuspended = true;
    }

    protected override void OnDisabled()
    {
        TouchDispatcher.Instance?.Remove(this);
        CanvasEvents.IsSuspended = false;
    }

    protected override void OnFirstFrame() => StartRoutine(Begin());

    protected override void OnFrame()
    {
        if (!(IsCycling && IsCapturingScreens)) ReadKeys();
        if (Input.WentDown(KeyboardKey.Escape)) IsGuiEnabled = StopAutoPlay();
    }

    protected override void OnGui()
    {
        if (IsGuiVisible) (m_Window ??= new(this)).Draw();
    }

    private static int StepOf(KeyboardKey on, KeyboardKey back) => Input.WentDown(on) ? 1 : Input.WentDown(back) ? -1 : 0;

    private void ReadKeys()
    {
        if (StepOf(KeyboardKey.Right, KeyboardKey.Left) is not 0 and var views) StartRoutine(GoBy(views));
        if (StepOf(KeyboardKey.Up, KeyboardKey.Down) is not 0 and var pages) m_Gallery.TurnPage(this, pages);
        if (Input.WentDown(KeyboardKey.Space)) IsGuiEnabled = !IsGuiEnabled;
        if (StepOf(KeyboardKey.Period, KeyboardKey.Comma) is not (not 0 and var step) || View is not { } view) return;

        var languages = Language.DefaultLanguages;
        m_CurrentLanguageIndex = (m_CurrentLanguageIndex + step + languages.Count) % languages.Count;
        SetLanguage(languages[m_CurrentLanguageIndex]);
        view.Repaint();
    }

    private IEnumerator Begin()
    {
        Log.Info($"Current Resolution: {Display.Width} x {Display.Height}", StoreContext.Store);
        Index = Preferences.GetInt(IndexKey);
        yield return GoBy(0);
        IsGuiEnabled = true;
        yield return View?.ShowPage(0);
    }

    private IEnumerator GoBy(int step)
    {
        if (m_Views.Length == 0) yield break;
        Index = (Index + step + m_Views.Length) % m_Views.Length;
        yield return m_Gallery.Show(m_Views[Index], Canvas?.Transform);
    }

    private IEnumerator AutoPlay(AutoPlayConfig config)
    {
        ILocalizationScreenCapture writer =
            m_CaptureOutputType == CaptureOutputTypes.CSVCapture ? new CSVViewCapture() : new DefaultViewCapture();
        writer.InitializeCapture();
        m_CurrentAutoPlayConfig = config with { IncludeKeysForStrings = false };
        (AutoPlayProgress, AutoPlayInfo) = (0f, "Starting");
        if (config.Restart)
        {
            Index = m_Views.Length - 1;
            yield return m_Gallery.Show(null, null);
        }

        var pause = Wait.Seconds(config.DelaySeconds);
        yield return pause;

        var own = new Language(Locale.Current.LanguageCode, Locale.Current.ScriptCode, Locale.Current.CountryCode);
        var (languages, counted) = (config.IncludeAllLanguages ? Language.DefaultLanguages : [own], 0);
        foreach (var language in languages)
        {
            SetLanguage(language);
            for (var left = m_Views.Length; left > 0; left--)
            {
                yield return GoToNextView();
                AutoPlayProgress = ++counted / (float)(languages.Count * m_Views.Length);
                AutoPlayInfo = $"[{language.Identifier}] {View?.GetType().Name ?? "n/a"}";
                LogIfTypeIsShared(m_Views[Index]);
                yield return pause;
            }
        }

        SetLanguage(own);
        yield return m_Gallery.Show(null, null);
        (AutoPlayProgress, AutoPlayInfo) = (1f, "Complete");
        writer.CompleteCapture();
        LastOutputFilePath = writer.FilePath;
        Guarded.Run(OnAutomatedCaptureComplete, this);
    }

    private void LogIfTypeIsShared(View template)
    {
        var type = template.GetType().Name;
        if (Array.FindAll(m_Views, view => view.GetType().Name == type) is not { Length: > 1 and var count } alike) return;
        var place = Array.IndexOf(alike, template) + 1;
        Log.Info($"View type {type} is used {count} times; {template.Object.Name} is {place}/{count}", StoreContext.Store);
    }

    /// <summary>A view as the tool shows it.</summary>
    /// <param name="View">The clone.</param>
    /// <param name="Guid">What a table of views would list it under; empty for all that are shown here.</param>
    public readonly record struct ViewStruct(View? View, string Guid = "");

    /// <summary>How a cycle runs.</summary>
    /// <param name="Restart">Whether it begins with the first view, rather than the next.</param>
    /// <param name="DelaySeconds">How long each view shows.</param>
    /// <param name="IncludeAllLanguages">Whether it goes through all languages, rather than stay in the player's.</param>
    /// <param name="IncludeKeysForStrings">Whether texts show their keys; a cycle switches this off.</param>
    /// <param name="CaptureScreenshots">Whether it is a run for pictures, which is quick and deaf to keys. None are taken.</param>
    /// <param name="ScreenshotFileSuffix">What the names of such pictures end in.</param>
    public record struct AutoPlayConfig(
        bool Restart = false, float DelaySeconds = 0f, bool IncludeAllLanguages = false, bool IncludeKeysForStrings = false,
        bool CaptureScreenshots = false, string? ScreenshotFileSuffix = null);
}
