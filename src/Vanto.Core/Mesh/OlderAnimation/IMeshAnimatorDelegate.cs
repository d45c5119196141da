namespace VantoEngine;

/// <summary>The one component that hears of an older <see cref="MeshAnimator"/>.</summary>
public interface IMeshAnimatorDelegate
{
    /// <summary>Playing has entered a frame, also the one it begins with; jumps are not told.</summary>
    void OnMeshAnimatorFrame(MeshAnimator animator);

    /// <summary>Playing began.</summary>
    void OnMeshAnimatorPlay(MeshAnimator animator);

    /// <summary>Playing was stopped or ran off its end.</summary>
    void OnMeshAnimatorStop(MeshAnimator animator);
}
