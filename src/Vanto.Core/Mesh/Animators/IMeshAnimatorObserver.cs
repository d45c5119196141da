namespace VantoMesh;

/// <summary>A component that hears of the <see cref="MeshAnimator"/> on its object, inside the call that changed it.</summary>
public interface IMeshAnimatorObserver
{
    /// <summary>Another frame shows; each frame that is crossed gets a call of its own.</summary>
    void OnMeshAnimatorJump(MeshAnimator animator);

    /// <summary>Playing began.</summary>
    void OnMeshAnimatorPlay(MeshAnimator animator);

    /// <summary>Playing was stopped or ran off its end.</summary>
    void OnMeshAnimatorStop(MeshAnimator animator);
}
