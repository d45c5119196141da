using System.Text.RegularExpressions;

namespace VantoDeepLinking;

/// <summary>Leads to the places that some links name.</summary>
public interface IDeepLinkNavigateAction
{
    /// <summary>Recognises the values that this action handles, anywhere in them unless it anchors itself.</summary>
    Regex Test { get; }

    /// <summary>Goes to the place of a value, with the app's own ways to navigate, and to pause and resume around that.</summary>
    void NavigateTo(string navigateToValue, Action<string>? requestNavigate, Action? pauseAction, Action? resumeAction);
}
