using VantoMesh;

namespace Chuffin.TitleScreen;

/// <summary>Plays an intro and then an idle animation, at the start and whenever it is asked to react.</summary>
public sealed class TitleScreenAnimationController : Component
{
    [Authored] internal MeshAnimatorMultiplexer? m_Multiplexer;
    [Authored] internal MeshAnimator? m_Animator_Intro;
    [Authored] internal MeshAnimator? m_Animator_Idle;

    /// <summary>Plays the intro from its beginning, and the idle animation after it.</summary>
    [SceneCallable]
    public void Play_React() => StartRoutine(PlayIntro());

    /// <summary>Plays the idle animation from its beginning.</summary>
    [SceneCallable]
    public void Play_Idle() => m_Multiplexer.OrNull()?.Play(m_Animator_Idle, 0);

    protected override void OnFirstFrame() => Play_React();

    private IEnumerator PlayIntro()
    {
        m_Multiplexer.OrNull()?.Play(m_Animator_Intro, 0);
        while (m_Animator_Intro.OrNull() is { IsPlaying: true }) yield return null;
        Play_Idle();
    }
}
