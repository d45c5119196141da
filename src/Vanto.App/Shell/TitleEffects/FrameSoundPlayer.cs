using VantoAudio;
using VantoMesh;

namespace Standalone.Branding;

/// <summary>Plays what a table lists for each frame that the animator on its object reaches while it plays.</summary>
public abstract class FrameSoundPlayer : Component, IMeshAnimatorObserver
{
    /// <summary>The table of the present playback.</summary>
    protected abstract AudioAnimation? Sounds { get; }

    /// <summary>Plays one entry of a table, on a pooled player below this object.</summary>
    public void PlayElement(AudioAnimationElement element)
    {
        if (AudioManager.Instance?.Play(element.AudioClip, Transform)?.Source is not { } source) return;
        source.Loop = element.IsLoop;
        source.Pitch = element.Pitch;
        source.Volume = element.Volume;
    }

    public void OnMeshAnimatorJump(MeshAnimator animator)
    {
        if (animator is not { IsPlaying: true, Animation: not null } || Sounds is not { } sounds) return;
        foreach (var element in sounds.ElementsAt(animator.CurrentIndex)) PlayElement(element);
    }

    public virtual void OnMeshAnimatorPlay(MeshAnimator animator) => OnMeshAnimatorJump(animator);

    public virtual void OnMeshAnimatorStop(MeshAnimator animator) { }
}
