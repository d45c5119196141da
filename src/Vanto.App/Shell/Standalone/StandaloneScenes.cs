/*
 * Asks for the current standalone options at each call and keeps no copy here.
 */
using VantoCore.Scenes;
using VantoStore;

namespace Standalone.Project;

/// <summary>The scenes that the standalone options name.</summary>
internal static class StandaloneScenes
{
    public static SceneReference? Title => StandaloneStoreOptionsUtil.GetCurrentOptions()?.TitleScene;

    /// <summary>
    /// Missing options and an empty intro scene both end in the warning and a default reference.
    /// </summary>
    public static SceneReference IntroOrWarn(string tag)
    {
        if (StandaloneStoreOptionsUtil.GetCurrentOptions() is { IntroScene.IsEmpty: false } options) return options.IntroScene;
        Log.Warning($"{tag} Could not find next scene");
        return default;
    }
}
