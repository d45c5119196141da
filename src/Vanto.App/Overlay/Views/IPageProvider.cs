namespace VantoStore;

/// <summary>Has objects that are shown one at a time.</summary>
public interface IPageProvider
{
    /// <summary>The objects.</summary>
    List<SceneObject?> GetPages();
}
