namespace VantoMixpanelBinding;

/// <summary>Where one platform's events go.</summary>
public interface IMixpanelPlatform
{
    /// <summary>What tells this device's events from others.</summary>
    string? MixpanelId { get; }

    /// <summary>Whether the platform logs its work.</summary>
    bool IsDebuggingEnabled { get; }

    /// <summary>Sets the properties that go with every later event.</summary>
    void RegisterSuperProperties(Dictionary<string, object?> superProperties);

    /// <summary>Reports an event.</summary>
    void TrackEvent(string eventName, Dictionary<string, object?>? properties);

    /// <summary>Starts timing the next event of a name.</summary>
    void TimeEvent(string eventName);

    /// <summary>Says that two ids are one.</summary>
    void SetAlias(string alias, string original);

    /// <summary>Makes sure of the events so far, since the process may be about to end.</summary>
    void ArchiveEvents();

    /// <summary>Has the platform log its work.</summary>
    void EnableDebugMode();

    /// <summary>Has it stop that.</summary>
    void DisableDebugMode();
}
