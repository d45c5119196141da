namespace VantoMesh;

/// <summary>Hands the notices of the animator on its object to callbacks, while it is enabled.</summary>
public sealed class MeshAnimatorObserver : Component, IMeshAnimatorObserver
{
    /// <summary>Hears of an animator.</summary>
    public delegate void Delegate(MeshAnimator animator);

    /// <summary>Called when another frame shows.</summary>
    public Delegate? JumpDelegate { get; set; }

    /// <summary>Called when playing begins.</summary>
    public Delegate? PlayDelegate { get; set; }

    /// <summary>Called when playing ends.</summary>
    public Delegate? StopDelegate { get; set; }

    public void OnMeshAnimatorJump(MeshAnimator animator) => Call(JumpDelegate, animator);

    public void OnMeshAnimatorPlay(MeshAnimator animator) => Call(PlayDelegate, animator);

    public void OnMeshAnimatorStop(MeshAnimator animator) => Call(StopDelegate, animator);

    private void Call(Delegate? callback, MeshAnimator animator)
    {
        if (Enabled) callback?.Invoke(animator);
    }
}
