namespace VantoCore.AssetBundles;

/// <summary>Finds the cloud options by way of a hook.</summary>
public static class CloudContentDeliveryOptionsUtil
{
    private static readonly PerRun<Func<CloudContentDeliveryOptions?>?> s_GetCurrentOptionFunc = new();

    /// <summary>The hook.</summary>
    public static ref Func<CloudContentDeliveryOptions?>? GetCurrentOptionFunc => ref s_GetCurrentOptionFunc.Value;

    /// <summary>What it answers; null without it.</summary>
    public static CloudContentDeliveryOptions? GetCurrentOptions() => GetCurrentOptionFunc?.Invoke();
}
