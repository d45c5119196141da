namespace VantoUtils;

/// <summary>Stacks objects along the depth axis: each newcomer goes one spacing nearer to the camera than the last.</summary>
public sealed class DepthGroup : Component
{
    /// <summary>Whether elements are children of the group while they belong to it.</summary>
    [Authored] public bool IsElementContainer;

    /// <summary>Whether the gap that a removed element leaves is closed.</summary>
    [Authored] public bool CompactOnRemove;

    /// <summary>The depth between neighbours.</summary>
    [Authored] public float Spacing;

    [Authored] internal List<IDepthGroupElement>? m_Elements;

    /// <summary>Raised when an element has been added.</summary>
    public event Action<DepthGroup, IDepthGroupElement>? OnAddElement;

    /// <summary>Raised when an element has been removed.</summary>
    public event Action<DepthGroup, IDepthGroupElement>? OnRemoveElement;

    /// <summary>Raised when an element has been given a depth.</summary>
    public event Action<DepthGroup, IDepthGroupElement>? OnSetElementDepth;

    /// <summary>The elements, from back to front.</summary>
    public List<IDepthGroupElement> Elements => m_Elements ??= [];

    /// <summary>The frontmost element, if there is any.</summary>
    public IDepthGroupElement? LastElement => Elements is [.., var last] ? last : null;

    /// <summary>The group's own depth.</summary>
    public float Back => Transform.Position.Z;

    /// <summary>The depth that the next element gets.</summary>
    public float Front => LastElement is { } last ? GetElementDepth(last) - Spacing : Back;

    /// <summary>Puts an element in front of all others, taking it out of the group that it was in.</summary>
    public void AddElement(IDepthGroupElement element)
    {
        element.DepthGroup.OrNull()?.RemoveElement(element);
        var front = Front;
        Elements.Add(element);
        element.DepthGroup = this;
        SetElementDepth(element, front);
        ParentElement(element);
        OnAddElement?.Invoke(this, element);
    }

    /// <summary>Takes an element out, if it is in this group.</summary>
    public void RemoveElement(IDepthGroupElement element)
    {
        if (!Elements.Contains(element)) return;
        DeparentElement(element);
        Elements.Remove(element);
        element.DepthGroup = null;
        if (CompactOnRemove) CompactElements();
        OnRemoveElement?.Invoke(this, element);
    }

    /// <summary>The depth of an element in the scene.</summary>
    public float GetElementDepth(IDepthGroupElement element) => element.Transform.Position.Z;

    /// <summary>Moves an element to a depth in the scene.</summary>
    public void SetElementDepth(IDepthGroupElement element, float depth)
    {
        element.Transform.Position = element.Transform.Position.WithZ(depth);
        OnSetElementDepth?.Invoke(this, element);
    }

    /// <summary>Closes all gaps, from the back.</summary>
    public void CompactElements()
    {
        var depth = Back;
        for (var i = 0; i < Elements.Count; i++, depth -= Spacing) SetElementDepth(Elements[i], depth);
    }

    /// <summary>Makes an element a child of the group, if that is a container.</summary>
    public void ParentElement(IDepthGroupElement element)
    {
        if (IsElementContainer) element.Transform.SetParent(Transform);
    }

    /// <summary>Makes a child of a container its sibling.</summary>
    public void DeparentElement(IDepthGroupElement element)
    {
        if (IsElementContainer && element.Transform.Parent == Transform) element.Transform.SetParent(Transform.Parent);
    }
}
