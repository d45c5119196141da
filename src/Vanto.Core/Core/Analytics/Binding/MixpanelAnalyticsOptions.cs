using VantoPlatform;

namespace VantoMixpanelBinding;

/// <summary>The setting that switches analytics on. A build without it tracks nothing.</summary>
public sealed class MixpanelAnalyticsOptions : Component
{
    [Authored] internal AnalyticsMode m_Mode = AnalyticsMode.Development;

    /// <summary>The mode of this build, read anew each time.</summary>
    public static AnalyticsMode Mode => PlatformUtil.GetSettings<MixpanelAnalyticsOptions>()?.m_Mode ?? AnalyticsMode.Disabled;
}
