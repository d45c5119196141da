using VantoAudio;
using VantoMesh;
using VantoTouch;

namespace VantoApp;

/// <summary>Plays the maker's animation with its sound, and moves on when that ends or at the first touch.</summary>
public class IntroSceneController : BaseSceneController
{
    [Authored] internal SoundClip? m_BrandAudio;
    [Authored] internal int m_BrandAudioFrame;
    [Authored] internal MeshAnimator? m_IntroAnimator;

    /// <summary>The maker's sound.</summary>
    public SoundClip? BrandAudio { get => m_BrandAudio.OrNull(); set => m_BrandAudio = value; }

    /// <summary>The frame of the animation on which the sound starts.</summary>
    public int BrandAudioFrame
    {
        get => m_BrandAudioFrame;
        set => m_BrandAudioFrame = Maths.Clamp(value, 0, IntroAnimator?.LastIndex ?? 0);
    }

    /// <summary>The animation; without one only a touch moves on.</summary>
    public MeshAnimator? IntroAnimator { get => m_IntroAnimator.OrNull(); set => m_IntroAnimator = value; }

    /// <summary>The player of the sound, once that has started.</summary>
    public AudioPlayer? BrandAudioPlayer { get; private set; }

    /// <summary>Starts the sound, unless it has started before.</summary>
    public void PlayBrandAudio() =>
        BrandAudioPlayer ??= AudioManager.Instance?.Play(BrandAudio, new SceneObject("BrandAudio", Transform).Transform);

    public override bool OnTouchBegan(Touch touch)
    {
        if (!NavigateToNextScene()) return false;
        TouchDispatcher.Existing?.Remove(this);
        FadeMasterVolumeOut();
        return false;
    }

    protected override void OnAuthored()
    {
        base.OnAuthored();
        m_IntroAnimator = this.GetInChildren<MeshAnimator>();
    }

    protected override void OnFirstFrame()
    {
        Log.Info($"this.NextScene.Guid: {NextScene.Guid}");
        base.OnFirstFrame();
        if (IntroAnimator is not { } animator) return;

        var observer = animator.Object.Add<MeshAnimatorObserver>();
        observer.PlayDelegate = observer.JumpDelegate = PlayBrandAudioOnItsFrame;
        observer.StopDelegate = _ => StartRoutine(MoveOn());
        animator.Play();
    }

    private void PlayBrandAudioOnItsFrame(MeshAnimator animator)
    {
        if (BrandAudio is not null && animator.CurrentIndex == BrandAudioFrame) PlayBrandAudio();
    }

    private IEnumerator MoveOn()
    {
        while (!NavigateToNextScene()) yield return null;
    }
}
