using VantoNavigation;

namespace Bonnick;

/// <summary>An intro that, without an animation, moves on as soon as it can.</summary>
public sealed class IntroSceneController : VantoApp.IntroSceneController
{
    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        if (IntroAnimator is null) StartRoutine(MoveOnWhenFree());
    }

    private IEnumerator MoveOnWhenFree()
    {
        while (SceneNavigator.Instance is { IsBusy: true }) yield return null;
        NavigateToNextScene();
    }
}
