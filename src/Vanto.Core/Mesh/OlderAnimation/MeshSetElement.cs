namespace VantoEngine;

/// <summary>One animator of a <see cref="MeshSet"/>.</summary>
public sealed class MeshSetElement(string? key, MeshAnimator? animator)
{
    /// <summary>The animator, while it exists.</summary>
    public MeshAnimator? Animator => animator.OrNull();

    /// <summary>Its path below the set, such as "Poses/Idle".</summary>
    public string? Key { get; set; } = key;

    /// <summary>What draws it, while that exists.</summary>
    public MeshRenderer? Renderer { get => field.OrNull(); } = animator.OrNull()?.MeshRenderer;

    /// <summary>Shows or hides it; its object stays active.</summary>
    public void Toggle(bool visible) => Renderer?.Enabled = visible;
}
