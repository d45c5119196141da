using VantoAudio;

namespace VantoMesh.Audio;

/// <summary>Starts the sounds of each frame that the playing animator on its object enters. They run on when it stops.</summary>
public sealed class MeshAnimatorAudioObserver : Component, IMeshAnimatorObserver
{
    public void OnMeshAnimatorJump(MeshAnimator animator)
    {
        if (!animator.IsPlaying || animator.Animation?.GetFrame(animator.CurrentIndex)?.AudioClips is not { } clips) return;
        foreach (var clip in clips)
        {
            if (clip.IsAlive()) AudioManager.Instance?.Play(clip, Transform);
        }
    }

    public void OnMeshAnimatorPlay(MeshAnimator animator) => OnMeshAnimatorJump(animator);

    public void OnMeshAnimatorStop(MeshAnimator animator) { }
}
