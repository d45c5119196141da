using VantoNavigation;

namespace VantoStore;

/// <summary>The controller of the developers' scene that shows every view.</summary>
public sealed class StoreLocalizationSceneController : SceneController;
