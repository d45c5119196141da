using System.Web;

namespace VantoDeepLinking;

/// <summary>Reads from the link that opened the app where it wants to go.</summary>
public static class DeepLinkHandler
{
    /// <summary>The query parameter that names the place.</summary>
    public const string NavigateToParameterName = "navigateto";

    private static readonly PerRun<string?> s_PromotionNavigateTo = new();

    /// <summary>A place that the app itself proposes, for when the link names none.</summary>
    public static ref string? PromotionNavigateTo => ref s_PromotionNavigateTo.Value;

    /// <summary>The link, until it is cleared.</summary>
    public static string? Url
    {
        get
        {
            Log.Info("Calling out to getDeeplinkURL");
            return AppFacts.LaunchAddress;
        }
    }

    /// <summary>The place that the link names, or else the proposed one.</summary>
    public static string? NavigateTo =>
        GetValueForQueryParameter(Url, NavigateToParameterName) is { Length: > 0 } value ? value : PromotionNavigateTo;

    /// <summary>Forgets the link and the proposed place.</summary>
    public static void Clear()
    {
        Log.Info("Calling out to clearDeeplinkURL");
        AppFacts.LaunchAddress = null;
        PromotionNavigateTo = "";
    }

    /// <summary>The decoded value of a lower-case parameter, however the link spells it; several are joined by commas.</summary>
    public static string? GetValueForQueryParameter(string? url, string parameter)
    {
        if (string.IsNullOrEmpty(url)) return null;
        try
        {
            var query = HttpUtility.ParseQueryString(new Uri(url, UriKind.Absolute).Query);
            return query.AllKeys.FirstOrDefault(key => key is { Length: > 0 } && key.ToLowerInvariant() == parameter) is { } found
                ? query[found]
                : null;
        }
        catch (UriFormatException exception)
        {
            Log.Info($"DeepLinkHandler - Unable to parse URL: {url}\n{exception.Message}");
            return null;
        }
    }
}
