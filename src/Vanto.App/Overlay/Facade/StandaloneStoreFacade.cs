using VantoAudio;

namespace VantoStore;

/// <summary>The facade of this app: it has the title overlay, and silences the game while its content is paused.</summary>
public sealed class StandaloneStoreFacade : StoreFacade<IStandaloneAppModel>, IStandaloneStoreFacade
{
    protected override string AppPrefsPrefix => nameof(StandaloneStore);

    public void OpenAndGoToOnboarding(string? context, Action? closeAction, SceneObject? rootSceneObject) =>
        Open<StandaloneStore.OnboardingCoordinator>(context, title =>
        {
            title.RootSceneObject = rootSceneObject;
            title.CloseAction = CloseThen(closeAction, animateLastView: true);
        });

    protected override IStandaloneAppModel CreateAppModel() => new StandaloneAppModel();

    protected override void SetContentPaused(bool paused)
    {
        base.SetContentPaused(paused);
        if (paused) AudioManager.Instance?.FadeOut();
        else AudioManager.Instance?.FadeIn(1f);
    }
}
