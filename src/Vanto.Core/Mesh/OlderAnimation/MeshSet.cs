using VantoMesh.Internal;

namespace VantoEngine;

/// <summary>Shows one of the older animators below it at a time, by switching their renderers. They are found once.</summary>
public sealed class MeshSet : Component
{
    private Dictionary<string, MeshSetElement>? m_Elements;

    /// <summary>Something that is done to an element.</summary>
    public delegate void Block(MeshSetElement element);

    /// <summary>The element that was last activated.</summary>
    public MeshSetElement? ActiveElement { get; private set; }

    private Dictionary<string, MeshSetElement> Elements => m_Elements ?? Gather();

    /// <summary>The element at a path, if there is one.</summary>
    public MeshSetElement? Find(string? key) => string.IsNullOrEmpty(key) ? null : Elements.GetValueOrDefault(key);

    /// <summary>The animator at a path, if there is one.</summary>
    public MeshAnimator? FindAnimator(string? key) => Find(key)?.Animator;

    /// <summary>Activates the element at a path, and stops all others.</summary>
    public void Activate(string? key, Block? activate) => Activate(Find(key), activate);

    /// <summary>Activates an element, and stops all others.</summary>
    public void Activate(MeshSetElement? element, Block? activate) => Activate(element, activate, Halt);

    /// <summary>Activates the element at a path, and deactivates all others.</summary>
    public void Activate(string? key, Block? activate, Block? deactivate) => Activate(Find(key), activate, deactivate);

    /// <summary>Deactivates and hides all others, then shows and activates an element, if one is given.</summary>
    public void Activate(MeshSetElement? element, Block? activate, Block? deactivate)
    {
        foreach (var other in Elements.Values)
        {
            if (other == element) continue;
            deactivate?.Invoke(other);
            other.Toggle(false);
        }

        if (element is null) return;
        element.Toggle(true);
        activate?.Invoke(element);
        ActiveElement = element;
    }

    /// <summary>Does something to every element.</summary>
    public void Each(Block action)
    {
        foreach (var element in Elements.Values) action(element);
    }

    /// <summary>Shows an animator alone, on a frame.</summary>
    public void Jump(string? key, int frame) => Activate(key, element => element.Animator?.Jump(frame));

    /// <summary>Shows an animator alone, and plays it.</summary>
    public void Play(string? key) => Activate(key, static element => element.Animator?.Play());

    /// <summary>Shows an animator alone, and plays it from a frame.</summary>
    public void Play(string? key, int frame) => Activate(key, element => element.Animator?.Play(frame));

    /// <summary>Shows an animator alone, and stops it.</summary>
    public void Stop(string? key) => Activate(key, Halt);

    protected override void OnCreated() => _ = Elements;

    private static void Halt(MeshSetElement element) => element.Animator?.Stop();

    // An animator on the set's own object has no path, and is left alone.
    private Dictionary<string, MeshSetElement> Gather()
    {
        m_Elements = [];
        var isOneShown = false;
        foreach (var animator in Object.GetAllInChildren<MeshAnimator>(includeInactive: true))
        {
            if (AnimatorKeys.Between(Transform, animator.Transform, '/') is not { } key) continue;
            var element = new MeshSetElement(key, animator);
            if (!m_Elements.TryAdd(key, element)) AnimatorKeys.ReportRepeat(this, key);
            else if (!isOneShown && animator.Object.ActiveSelf)
            {
                isOneShown = true;
                continue;
            }

            Halt(element);
            element.Toggle(false);
        }

        return m_Elements;
    }
}
