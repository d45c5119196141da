using VantoUtils;

namespace VantoMixpanelBinding;

/// <summary>The platform of this build, which hands events as JSON to the <see cref="Mixpanel"/> plug-in.</summary>
public sealed class AndroidMixpanelPlatform : IMixpanelPlatform
{
    private readonly Mixpanel m_AndroidMixpanel;

    /// <summary>Starts the plug-in for a project and a device.</summary>
    public AndroidMixpanelPlatform(string? token, string? distinctID, bool enableLogging) =>
        m_AndroidMixpanel = new(token) { IsDebuggingEnabled = enableLogging, DistinctID = distinctID };

    public string? MixpanelId => m_AndroidMixpanel.DistinctID;

    public bool IsDebuggingEnabled => m_AndroidMixpanel.IsDebuggingEnabled;

    public void RegisterSuperProperties(Dictionary<string, object?> superProperties) =>
        m_AndroidMixpanel.RegisterSuperProperties(JsonConvert.SerializeObject(superProperties));

    public void TrackEvent(string eventName, Dictionary<string, object?>? properties)
    {
        if (properties is { Count: > 0 }) m_AndroidMixpanel.TrackEventWithProperties(eventName, JsonConvert.SerializeObject(properties));
        else m_AndroidMixpanel.TrackEvent(eventName);
    }

    public void TimeEvent(string eventName) => m_AndroidMixpanel.TimeEvent(eventName);

    public void SetAlias(string alias, string original) => m_AndroidMixpanel.SetAlias(alias, original);

    public void ArchiveEvents() => m_AndroidMixpanel.ArchiveEvents();

    public void EnableDebugMode() => m_AndroidMixpanel.IsDebuggingEnabled = true;

    public void DisableDebugMode() => m_AndroidMixpanel.IsDebuggingEnabled = false;

    /// <summary>Does nothing: the app asks the system for no further id.</summary>
    public void InitializeAppSetIdAsAlias(string original) { }

    /// <inheritdoc cref="InitializeAppSetIdAsAlias"/>
    public void InitializeAppSetIdAsDistinctId() { }
}
