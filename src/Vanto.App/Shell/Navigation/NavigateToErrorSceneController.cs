using VantoLocalization;
using VantoNavigation;
using VantoStore;

namespace VantoApp.Project;

/// <summary>Says why a content could not be loaded, and offers to try again or to go home.</summary>
public sealed class NavigateToErrorSceneController : SceneController
{
    private const string KeyPrefix = "NavigateToErrorSceneController.Error.Text.";

    [Authored] internal Rgba m_TextHighlightColor;
    [Authored] internal CanvasButton? m_CloseButton;
    [Authored] internal CanvasButton? m_RetryButton;
    [Authored] internal CanvasText? m_ErrorText;
    [Authored] internal LocalizedStringReference? m_LocalizedStringReference;

    /// <summary>Colours the bold runs of a text, and can drop the bold where the language's letters do not bear it.</summary>
    public static string? ReplaceBoldInString(string? text, Rgba color, bool disableForUnsupportedLanguages) =>
        TextUtil.ReplaceBoldInString(text, color, disableForUnsupportedLanguages);

    /// <summary>Shows a text, its bold runs highlighted.</summary>
    public void SetText(string? text) => m_ErrorText.OrNull()?.Text = ReplaceBoldInString(text, m_TextHighlightColor, true) ?? "";

    /// <summary>Loads the failed content again, if the navigator is at rest. If it was the way home that failed, tries that.</summary>
    public void Retry()
    {
        if (ProjectNavigator.Instance is not { } navigator) return;
        var isUnderWay = navigator.ContentInfo is { } content
            ? navigator.TryNavigateToContent(content, false)
            : navigator.TryNavigateToProject();
        if (isUnderWay) m_RetryButton?.Clicked.RemoveAll();
    }

    /// <summary>Goes home, if the navigator is at rest.</summary>
    public void Close()
    {
        if (ProjectNavigator.Instance?.TryNavigateToProject() is true) m_CloseButton?.Clicked.RemoveAll();
    }

    protected override void OnFirstFrame()
    {
        m_CloseButton?.Clicked.Add(Close);
        m_RetryButton?.Clicked.Add(Retry);
        if (!m_ErrorText.IsAlive()) return;

        var (key, text) = ProjectNavigator.Instance?.Error switch
        {
            ProjectNavigatorError.NoWifi => ("OdrErrorNoWiFi", "Please turn on WiFi to continue downloading!"),
            ProjectNavigatorError.NoInternet => ("OdrErrorNoInternet", "Oops. No internet connection!"),
            ProjectNavigatorError.RunOutOfDiskSpace => ("LowDiskSpace", "No space left. Try clearing some unused apps!"),
            _ => ("Default", "Something went wrong. Please try again!"),
        };
        SetText(m_LocalizedStringReference?.GetString(KeyPrefix + key, text) ?? text);
    }
}
