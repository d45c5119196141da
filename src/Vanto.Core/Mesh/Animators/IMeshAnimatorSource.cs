namespace VantoMesh;

/// <summary>A component that tells the <see cref="MeshAnimator"/> on its object what to play.</summary>
public interface IMeshAnimatorSource
{
    /// <summary>The animation, if there is one.</summary>
    MeshAnimation? Animation { get; }
}
