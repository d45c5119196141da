/*
 * Adds the current scene to the "App Exit" event and hands other events back as they came.
 */
using VantoApp.Project;
using VantoCore.Analytics;
using VantoNavigation;

namespace VantoApp.Analytics;

/// <summary>Names the scene in which the app was left.</summary>
public sealed class AppExitEventInfoDecorator : IAnalyticsEventInfoDecorator
{
    /// <summary>The entry that is added.</summary>
    public const string Key = "Scene";

    public int DecorateEventInfoPriority => 0;

    public Dictionary<string, object?> DecorateEventInfo(string eventName, Dictionary<string, object?> eventInfo)
    {
        if (eventName != "App Exit" || SceneNavigator.Instance is not { } scenes) return eventInfo;
        var path = scenes.CurrentScene.AssetPath;
        // A standalone project reports the bare name, so "Scenes/Title.scene" gives "Title";
        // otherwise the whole path is kept. An entry already under this key is overwritten.
        eventInfo[Key] = ProjectInfo.Instance is { IsStandaloneProject: true } ? System.IO.Path.GetFileNameWithoutExtension(path) : path;
        return eventInfo;
    }
}
