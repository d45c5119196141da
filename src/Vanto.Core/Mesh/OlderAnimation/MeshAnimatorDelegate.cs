using VantoAudio;

namespace VantoEngine;

/// <summary>Starts the sounds of each frame that an older animator enters.</summary>
public class MeshAnimatorDelegate : Component, IMeshAnimatorDelegate
{
    public virtual void OnMeshAnimatorFrame(MeshAnimator animator)
    {
        foreach (var clip in animator.Animation?.Audio?.GetAudioClips(animator.CurrentIndex) ?? [])
            AudioManager.Instance?.Play(clip, Transform);
    }

    public virtual void OnMeshAnimatorPlay(MeshAnimator animator) { }

    public virtual void OnMeshAnimatorStop(MeshAnimator animator) { }
}
