using System.IO;
using VantoPlatform;
using VantoUtils;

namespace VantoMoments;

/// <summary>Keeps moments on the device, a folder each under a folder for each account, until they are uploaded.</summary>
public sealed class MomentsCache : Component
{
    /// <summary>The preference key of <see cref="DeleteMomentsWithoutUploading"/>.</summary>
    public const string PrefKeyDeleteWithoutUploading = "MomentsCache.DeleteWithoutUploading";

    private const string CoKeyProcessing = "up";
    private const long BuiltInCap = 100 * 1024 * 1024;

    private static readonly PerRun<MomentsCache?> s_Instance = new();
    private static readonly PerRun<MomentsCacheConfiguration?> s_Configuration = new();
    private static readonly PerRun<Action<Moment>?> s_OnMomentWasCached = new();
    private static readonly PerRun<Func<long, bool>?> s_IsDiskSpaceLow = new();

    /// <summary>Raised when a moment is whole on the disk, with the entries of its files.</summary>
    public static event Action<Moment>? OnMomentWasCached
    {
        add => s_OnMomentWasCached.Value += value;
        remove => s_OnMomentWasCached.Value -= value;
    }

    /// <summary>Raised before each pass of uploads.</summary>
    public event Action? OnProcessingWillStart;

    /// <summary>Raised after each pass, however it ended.</summary>
    public event Action? OnProcessingDidComplete;

    /// <summary>The cache's object, made on demand if the adaptor allows one.</summary>
    public static MomentsCache? Instance => s_Instance.Value.OrNull() ?? (MomentsAdaptor.CanUseMomentsCache ? Create() : null);

    /// <summary>Says, if it is set, that a file of so many bytes must not be written.</summary>
    public static ref Func<long, bool>? IsDiskSpaceLow => ref s_IsDiskSpaceLow.Value;

    /// <summary>The settings in effect: at first the packaged ones, with the adaptor's laid over them.</summary>
    public static MomentsCacheConfiguration Configuration
    {
        get
        {
            if (s_Configuration.Value is { } known) return known;
            LoadDefaultConfiguration();
            UpdateConfiguration();
            return Configuration;
        }
        set => s_Configuration.Value = value;
    }

    /// <summary>The folder of all accounts' moments.</summary>
    public static string UploadFolder => Path.Combine(MomentsAdaptor.MomentsFolder, "Upload");

    /// <summary>A developer's switch: whether a pass deletes the moments instead of uploading them.</summary>
    public bool DeleteMomentsWithoutUploading
    {
        get => Preferences.GetInt(PrefKeyDeleteWithoutUploading, IsDevelopment ? 1 : 0) != 0;
        set => Preferences.SetInt(PrefKeyDeleteWithoutUploading, value ? 1 : 0);
    }

    /// <summary>Whether network, app and account all allow uploads.</summary>
    public bool CanDoProcessingNow => IsConnectionOkForUpload && IsProjectStateOkForProcessing && IsUserSignedIn;

    /// <inheritdoc cref="IMomentsAdaptor.IsConnectionOkForUpload"/>
    public bool IsConnectionOkForUpload => MomentsAdaptor.IsConnectionOkForUpload;

    /// <inheritdoc cref="IMomentsAdaptor.ReadyToProcessMomentsCache"/>
    public bool IsProjectStateOkForProcessing => MomentsAdaptor.ReadyToProcessMomentsCache;

    /// <inheritdoc cref="IMomentsAdaptor.IsUserSignedIn"/>
    public bool IsUserSignedIn => MomentsAdaptor.IsUserSignedIn;

    /// <summary>Whether a pass runs.</summary>
    public bool IsProcessing => Routines.IsRunningRoutine(CoKeyProcessing);

    private static bool IsDevelopment => PlatformEnvironmentUtil.TargetPlatformEnvironment == VantoPlatform.Environment.Development;

    private RoutineHelper Routines => field ??= new(this);

    /// <summary>Makes the cache's object, for a title that wants it from its start.</summary>
    public static void OnApplicationStart() => _ = Instance;

    /// <summary>The folder of an account's moments; none for an id that is no plain name, since ids come from unchecked tokens.</summary>
    public static string? GetAccountUploadFolder(string? accountId) =>
        SafeFile.IsPlainName(accountId) ? Path.Combine(UploadFolder, accountId) : null;

    /// <summary>Writes a moment to the disk and asks for its upload, unless it has no owner, is unwanted or is there already.</summary>
    public static void Save(Moment moment)
    {
        if (GetAccountUploadFolder(moment.AccountId) is not { } accountFolder || !SafeFile.IsPlainName(moment.CacheId)) return;
        if (Configuration.AreAllMomentsDisabled) return;
        var modifiers = Configuration.SaveModifiers.FindAll(modifier => modifier.Affects(moment));
        var folder = new MomentFolder(Path.Combine(accountFolder, moment.CacheId));
        if (modifiers.Exists(modifier => modifier.IsMomentDiscarded) || folder.IsComplete) return;

        var isWanted = MomentsAdaptor.HasUserRequestedMoments;
        if (!CleanUp(accountFolder, isForced: !isWanted) || !isWanted) return;
        if (!modifiers.Exists(modifier => modifier.AreImagesDiscarded)) folder.TakeImages(ref moment);
        if (!modifiers.Exists(modifier => modifier.AreVideosDiscarded)) folder.TakeVideos(ref moment);

        var json = moment.ToJson(pretty: false);
        if (!HasRoomFor(json.Length)) return;
        try
        {
            SafeFile.WriteText(folder.JsonPath, json);
            s_OnMomentWasCached.Value?.Invoke(moment);
        }
        catch (Exception failure)
        {
            DebugContext.LogFailure($"Failed to write Moment JSON '{folder.JsonPath}'", failure);
        }

        Instance?.StartProcessingUpdate();
    }

    /// <summary>Starts a pass of uploads if none runs and uploads are allowed.</summary>
    public void StartProcessingUpdate()
    {
        if (!IsProcessing && CanDoProcessingNow) Routines.StartRoutine(CoKeyProcessing, Process());
    }

    internal static bool HasRoomFor(long bytes) => IsDiskSpaceLow?.Invoke(bytes) != true;

    // The adaptor may ask for the instance when it is told of the enabling.
    protected override void OnCreated() => s_Instance.Value = this;

    protected override void OnEnabled() => MomentsAdaptor.OnEnableMomentsCache();

    protected override void OnDisabled() => MomentsAdaptor.OnDisableMomentsCache();

    private static MomentsCache Create()
    {
        var item = new SceneObject(nameof(MomentsCache));
        item.KeepAcrossScenes();
        return item.Add<MomentsCache>();
    }

    private static void LoadDefaultConfiguration()
    {
        const string Name = MomentsCacheConfiguration.ResourcePath;
        var packaged = Packaged.Load<TextData>(Name);
        if (packaged is null) Log.Warning($"Failed to load default {Name} from 'Resources/{Name}'; continuing with empty configuration.");
        LoadConfiguration(packaged?.Text ?? "{}");
    }

    private static void LoadConfiguration(string jsonSourceText)
    {
        var loaded = MomentsCacheConfiguration.Create(PlainJson.Read<MomentsCacheConfiguration.Json>(jsonSourceText));
        Configuration = loaded.IsEnabled ? loaded : MomentsCacheConfiguration.Default;
    }

    private static void UpdateConfiguration()
    {
        if (MomentsAdaptor.GetCacheConfiguration() is not { } update) return;
        Log.Info(
            update.IsEnabled ? "Applying updated MomentsCacheConfiguration" : "Updated MomentsCacheConfig is disabled; not applying",
            DebugContext.Moments);
        Configuration.Apply(update);
    }

    /// <summary>Deletes leftovers, and the oldest moments while over the cap or all if forced; false if it could not measure.</summary>
    private static bool CleanUp(string accountFolder, bool isForced)
    {
        var isMeasured = false;
        try
        {
            List<CleanupInfo> moments = [];
            foreach (var folder in MomentFolder.AllIn(accountFolder))
            {
                if (folder.IsComplete) moments.Add(folder.Measure());
                else folder.Delete();
            }

            isMeasured = true;
            Trim(moments, isForced);
        }
        catch (Exception failure) when (failure.IsFileError())
        {
            DebugContext.LogFailure($"Exception while trying to clean up Moments in '{accountFolder}'", failure);
        }

        return isMeasured;
    }

    private static void Trim(List<CleanupInfo> moments, bool isForced)
    {
        var cap = Configuration.DefaultCacheSize > 0 ? Configuration.DefaultCacheSize : BuiltInCap;
        var total = moments.Sum(moment => moment.Size);
        if (total <= cap && !isForced) return;
        foreach (var (folder, _, size) in moments.OrderBy(moment => moment.LastModified))
        {
            Log.Info($"Deleting old cached Moment data from the Upload queue because it is too full: {folder}", DebugContext.Moments);
            new MomentFolder(folder).Delete();
            total -= size;
            if (total < cap && !isForced) return;
        }
    }

    private IEnumerator Process()
    {
        Guarded.Run(OnProcessingWillStart);

        // As a routine of its own, so that this one goes on if it fails.
        yield return StartRoutine(new UploadPass(this).Run());
        Guarded.Run(OnProcessingDidComplete);
    }

    /// <summary>What the clean-up knows of a moment: its folder, when it was last written in UTC, and its bytes.</summary>
    public readonly record struct CleanupInfo(string MomentFolder, DateTime LastModified, long Size);
}
