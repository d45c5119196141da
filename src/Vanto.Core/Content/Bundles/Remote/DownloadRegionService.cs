namespace VantoCore.AssetBundles;

/// <summary>Keeps the answer to where the device is, for some hours at a time.</summary>
public sealed class DownloadRegionService : Component
{
    private const int HoursValid = 5;

    private static readonly PerRun<DownloadRegionService?> s_Instance = new();

    private DownloadRegionOperation? m_DownloadRegionOperation;

    /// <summary>Raised each time a look-up has ended.</summary>
    public event Action<DownloadRegionOperation>? OnDownloadRegionOperationCompleteAction;

    /// <summary>The one service, which is made whenever it is missing, even while the game quits.</summary>
    public static DownloadRegionService Instance =>
        s_Instance.Value = s_Instance.Value.OrNull() ?? new SceneObject("DownloadRegionService - Singleton").Add<DownloadRegionService>();

    /// <summary>The present look-up; a new one begins if there is none or it has expired.</summary>
    public DownloadRegionOperation DownloadRegionOperation => m_DownloadRegionOperation is { IsExpired: false } current
        ? current
        : m_DownloadRegionOperation = new(this, GetDownloadRegionOperationExpirationDate(), OnComplete);

    /// <summary>When a look-up that begins now will be too old.</summary>
    public static System.DateTime GetDownloadRegionOperationExpirationDate() => FrameClock.UtcNow.AddHours(HoursValid);

    protected override void OnCreated() => Object.KeepAcrossScenes();

    private void OnComplete(DownloadRegionOperation operation)
    {
        // One that needs no request ends inside its constructor, and a listener may ask for it.
        m_DownloadRegionOperation = operation;
        Guarded.Run(OnDownloadRegionOperationCompleteAction, operation);
    }
}
