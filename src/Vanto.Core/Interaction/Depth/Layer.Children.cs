namespace VantoCore.Depth;

// Changing the children. Depths are only ever shifted, never recomputed, so a change costs the later siblings on its path and no more.
public partial class Layer
{
    /// <summary>Makes a layer the frontmost child.</summary>
    public void Add(Layer layer) => Insert(ChildCount, layer);

    /// <summary>Makes a layer a child, here and in the scene, where it stays in place but for its depth.</summary>
    /// <param name="index">Its place from the back; a negative one is read as the result of a binary search.</param>
    /// <param name="layer">The layer, which may be a child already.</param>
    public void Insert(int index, Layer layer)
    {
        if (Transform.IsAtOrBelow(layer.Transform))
            throw new InvalidOperationException($"Cannot put the layer \"{layer.Object.Name}\" into \"{Object.Name}\", a part of it.");

        if (layer.Parent == this && layer.Transform.Parent == Transform && m_ChildTable.TryGetValue(layer, out var from))
        {
            MoveChild(from, ChildIndex(index, ChildCount - 1));
            return;
        }

        layer.Parent?.Remove(layer);
        index = ChildIndex(index, ChildCount);
        var place = SiblingPlace(GetChildAt(index - 1), GetChildAt(index));
        layer.Transform.SetParent(Transform);
        layer.Transform.SiblingIndex = place;

        // If it woke by being re-parented, it has registered itself at the end.
        RemoveChild(layer);
        InsertChild(Math.Min(index, ChildCount), layer);
        layer.m_Parent = this;
    }

    /// <summary>Lets a child go to the top level of the scene, where it stays in place.</summary>
    public void Remove(Layer layer)
    {
        if (layer.Parent != this) return;
        layer.m_Parent = null;
        layer.Transform.SetParent(null);
        RemoveChild(layer);
    }

    /// <summary>Closes the slot of a child and leaves its object as it is.</summary>
    public void DeregisterChild(Layer layer) => RemoveChild(layer);

    private int SiblingPlace(Layer? behind, Layer? inFront) =>
        behind?.Transform.SiblingIndex + 1 ?? inFront?.Transform.SiblingIndex ?? Transform.ChildCount;

    private void InsertChild(int index, Layer layer)
    {
        var depth = GetChildAt(index)?.LocalDepth ?? Thickness;
        m_ChildList.Insert(index, layer);
        m_ChildTable[layer] = index;
        if (layer.m_IsHeard) MarkAsHeard();
        layer.Transform.LocalZ = -depth;
        ChangeThicknessFrom(index + 1, layer.Thickness);
        layer.NotifyDepthDidChange();
    }

    private void RemoveChild(Layer layer)
    {
        if (!m_ChildTable.Remove(layer, out var index)) return;
        m_ChildList.RemoveAt(index);
        ChangeThicknessFrom(index, -layer.Thickness);
    }

    /// <summary>Reorders the children. The thickness stays, so only those that the child passes have to move.</summary>
    private void MoveChild(int from, int to)
    {
        var layer = m_ChildList[from];
        var thickness = layer.Thickness;
        var depth = to < from ? m_ChildList[to].LocalDepth : (GetChildAt(to + 1)?.LocalDepth ?? Thickness) - thickness;

        m_ChildList.RemoveAt(from);
        var place = SiblingPlace(GetChildAt(to - 1), GetChildAt(to));
        layer.Transform.SiblingIndex = layer.Transform.SiblingIndex < place ? place - 1 : place;
        m_ChildList.Insert(to, layer);
        m_ChildTable[layer] = to;
        layer.Transform.LocalZ = -depth;

        if (to < from) Shift(to + 1, from + 1, thickness);
        else Shift(from, to, -thickness);
        NotifyChildren(Math.Min(from, to), Math.Max(from, to) + 1);
    }

    private void ChangeThicknessFrom(int first, float delta)
    {
        Shift(first, ChildCount, delta);
        m_Thickness = Thickness + delta;
        ReportThickness(delta);

        // Listeners come last: they find the whole tree in order, and may change it again.
        NotifyChildren(first, ChildCount);
    }

    private void ReportThickness(float delta)
    {
        if (Parent is { } parent && parent.m_ChildTable.TryGetValue(this, out var index)) parent.ChangeThicknessFrom(index + 1, delta);
    }

    private void Shift(int first, int end, float delta)
    {
        for (var i = first; i < end; i++)
        {
            var child = m_ChildList[i];
            m_ChildTable[child] = i;
            child.Transform.LocalZ -= delta;
        }
    }

    private void NotifyChildren(int first, int end)
    {
        for (var i = first; i < end && i < ChildCount; i++) m_ChildList[i].NotifyDepthDidChange();
    }

    private void NotifyDepthDidChange()
    {
        if (!m_IsHeard) return;
        if (m_DepthListeners is { } listeners) Guarded.Run(listeners, this);
        NotifyChildren(0, ChildCount);
    }

    private void MarkAsHeard()
    {
        for (var layer = this; layer is not null; layer = layer.m_Parent) layer.m_IsHeard = true;
    }
}
