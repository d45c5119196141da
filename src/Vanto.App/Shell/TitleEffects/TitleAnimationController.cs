/*
 * Starts the intro when the component is enabled, and goes over to the loop at the first stop of
 * an animator in the multiplexer. Observers added in the first frame report that stop. Both clips
 * start through one check, which leaves a playing multiplexer alone.
 */
using VantoMesh;

namespace Standalone.Branding;

/// <summary>Plays a title's intro once, and its loop from then on.</summary>
public class TitleAnimationController : Component
{
    [Authored] internal MeshAnimator? m_IntroClip;
    [Authored] internal MeshAnimator? m_LoopedClip;

    private readonly List<MeshAnimatorObserver> m_Observers = [];
    private MeshAnimatorMultiplexer? m_Mux;

    /// <summary>What is played first.</summary>
    public MeshAnimator? IntroClip => m_IntroClip.OrNull();

    /// <summary>What is played after that.</summary>
    public MeshAnimator? LoopedClip => m_LoopedClip.OrNull();

    /// <summary>The multiplexer that holds both.</summary>
    public MeshAnimatorMultiplexer? Mux => this.CachedInChildren(ref m_Mux);

    protected override void OnEnabled() => PlayUnlessBusy(IntroClip);

    protected override void OnFirstFrame()
    {
        foreach (var animator in Mux?.Animators ?? [])
        {
            var observer = animator.Object.Add<MeshAnimatorObserver>();
            observer.StopDelegate = OnFirstStop;
            m_Observers.Add(observer);
        }
    }

    private void OnFirstStop(MeshAnimator animator)
    {
        // All observers are silenced before the loop starts, so that a later stop does not lead
        // here again.
        foreach (var observer in m_Observers) observer.StopDelegate = null;
        PlayUnlessBusy(LoopedClip);
    }

    private void PlayUnlessBusy(MeshAnimator? clip)
    {
        // The pattern also matches when no animator is current.
        if (Mux is { Animator: not { IsPlaying: true } } mux) mux.Play(clip);
    }
}
