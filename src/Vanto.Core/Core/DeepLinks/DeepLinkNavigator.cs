namespace VantoDeepLinking;

/// <summary>Hands the value of a link to the first action that knows it.</summary>
public static class DeepLinkNavigator
{
    private static readonly PerRun<List<IDeepLinkNavigateAction>> s_NavigateActions = new(() => []);

    /// <summary>The actions, in the order in which they are asked.</summary>
    public static List<IDeepLinkNavigateAction> NavigateActions => s_NavigateActions.Value;

    /// <summary>Replaces all actions.</summary>
    public static void Initialize(IEnumerable<IDeepLinkNavigateAction?>? list) =>
        s_NavigateActions.Value = [.. list?.OfType<IDeepLinkNavigateAction>() ?? []];

    /// <summary>The action for a value, if there is one.</summary>
    public static IDeepLinkNavigateAction? GetNavigateAction(string? navigateToValue) =>
        string.IsNullOrEmpty(navigateToValue) ? null : NavigateActions.Find(action => action.Test.IsMatch(navigateToValue));

    /// <summary>Whether any action knows a value.</summary>
    public static bool CanNavigateTo(string? navigateToValue) => GetNavigateAction(navigateToValue) is not null;

    /// <summary>Lets the value's action navigate; without one, nothing happens.</summary>
    public static void NavigateTo(string? navigateToValue, Action<string>? requestNavigate, Action? pauseAction, Action? resumeAction) =>
        GetNavigateAction(navigateToValue)?.NavigateTo(navigateToValue!, requestNavigate, pauseAction, resumeAction);
}
