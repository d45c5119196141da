using VantoNavigation;

namespace VantoImmersiveMode;

/// <summary>Keeps the system's bars hidden, on platforms that lay them over the game.</summary>
public sealed class ImmersiveModeUtil : Component
{
    private static readonly PerRun<Action?> s_Plugin = new();

    /// <summary>What hides the bars. A desktop sets none: whether its window fills the screen is the player's choice.</summary>
    public static Action? Plugin { get => s_Plugin.Value; set => s_Plugin.Value = value; }

    /// <summary>Hides the bars now.</summary>
    public static void ActivateImmersiveMode() => Plugin?.Invoke();

    /// <summary>Hides them again before each scene shows, since the system may have brought them back.</summary>
    public static void RegisterWithSceneNavigator() =>
        SceneNavigator.Instance?.OnWillNavigateToScene += static _ => ActivateImmersiveMode();
}
