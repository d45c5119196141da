using VantoMesh.Internal;

namespace VantoMesh;

/// <summary>Holds the animation for the <see cref="MeshAnimator"/> on its object.</summary>
public class MeshAnimationSource : Component, IMeshAnimatorSource
{
    [Authored] internal MeshAnimation? m_Animation;

    /// <summary>The animation; the animator follows a change at once.</summary>
    public MeshAnimation? Animation
    {
        get => m_Animation.OrNull();
        set
        {
            if (this.Change(ref m_Animation, value)) Notify();
        }
    }

    /// <summary>Lets the animator follow.</summary>
    protected void Notify() => this.Get<MeshAnimator>()?.Pull(force: false);
}
