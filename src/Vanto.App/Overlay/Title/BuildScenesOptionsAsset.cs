using VantoCore.Scenes;

namespace VantoStore;

/// <summary>Lists the scenes that are packaged with an app.</summary>
public sealed class BuildScenesOptionsAsset : Asset
{
    [Authored] internal List<SceneReference> m_Scenes = [];

    /// <summary>The scenes.</summary>
    public List<SceneReference> Scenes => m_Scenes;
}
