namespace VantoMixpanelBinding;

/// <summary>The settings of an attribution service, which nothing in this build reads.</summary>
public sealed class AppsFlyerObjectScript : Component
{
    /// <summary>The developer's key, and the app's id in each store.</summary>
    [Authored] public string? devKey, appID, UWPAppID, macOSAppID;

    /// <summary>Whether the service logs, and whether it is asked what led to the install.</summary>
    [Authored] public bool isDebug, getConversionData;
}
