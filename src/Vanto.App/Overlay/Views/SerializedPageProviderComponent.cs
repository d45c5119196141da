namespace VantoStore;

/// <summary>Lists the preview pages that an author gave a view.</summary>
public sealed class SerializedPageProviderComponent : Component, IPageProvider
{
    [Authored] internal List<SceneObject?>? m_Pages;

    public List<SceneObject?> GetPages() => m_Pages ?? [];
}
