using VantoStore;

namespace VantoMoments;

/// <summary>All that the moments know of the app around them. A title switches them on by installing one.</summary>
public interface IMomentsAdaptor
{
    /// <summary>The folder below which all files of the moments lie.</summary>
    string MomentsFolder { get; }

    /// <summary>Whether somebody is signed in.</summary>
    bool IsUserSignedIn { get; }

    /// <summary>Whether the object that uploads may exist at all.</summary>
    bool CanUseMomentsCache { get; }

    /// <summary>Whether the app is in a state in which uploads may run.</summary>
    bool ReadyToProcessMomentsCache { get; }

    /// <summary>Whether the network allows uploads now.</summary>
    bool IsConnectionOkForUpload { get; }

    /// <summary>The kind of activity, for a new moment.</summary>
    string GetCurrentActivityType();

    /// <summary>The activity, for a new moment.</summary>
    string GetCurrentActivityId();

    /// <summary>The product line, for a new moment.</summary>
    string GetProductLine();

    /// <summary>The topic, for a new moment.</summary>
    string GetCurrentTopicId();

    /// <summary>The account that is signed in; empty if none is.</summary>
    string GetCurrentAccountId();

    /// <summary>The e-mail address of that account.</summary>
    string GetCurrentAccountEmail();

    /// <summary>Who is playing.</summary>
    string GetCurrentUserId();

    /// <summary>Where a moment is created.</summary>
    string? GetUploadUrl();

    /// <summary>Where a created moment is confirmed, by the id that the service gave it.</summary>
    string? GetUploadConfirmUrl(string momentId);

    /// <summary>The tokens that authorize those two requests.</summary>
    IAccountWebServerConfig? GetCurrentWebServerConfig();

    /// <summary>Settings to lay over the packaged ones, if any.</summary>
    MomentsCacheConfiguration? GetCacheConfiguration();

    /// <summary>Tells that the cache was enabled.</summary>
    void OnEnableMomentsCache();

    /// <summary>Tells that the cache was disabled.</summary>
    void OnDisableMomentsCache();
}
