namespace VantoStore;

/// <summary>The facade of an app with a single content, which also has the title overlay.</summary>
public interface IStandaloneStoreFacade : IStoreFacade
{
    /// <summary>Opens the title overlay; the close action runs when Continue was tapped and the view has gone.</summary>
    void OpenAndGoToOnboarding(string? context, Action? closeAction, SceneObject? rootSceneObject);
}
