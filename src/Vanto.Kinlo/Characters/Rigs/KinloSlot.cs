using VantoCore.Depth;
using VantoKinlo.Identifiers;
using VantoKinlo.Utils;
using VantoPlayset.Core;
using VantoPlayset.Rigs;

namespace VantoKinlo.Rigs;

/// <summary>A named place on a part for another part.</summary>
public sealed class KinloSlot : Component, IIdentifiable
{
    [Authored] internal SlotIdentifierInfo? m_Identifier;
    [Authored] internal Component? m_Dock;
    [Authored] internal AlignableAnchor? m_AlignableAnchor;
    private Layer? m_Layer;
    private KinloPart? m_ParentPart;

    /// <summary>Raised when a part in the slot wakes or is switched on.</summary>
    public event Action<KinloPart, KinloSlot>? PartEnabledInSlot;

    /// <summary>Raised when a part in the slot is switched off or destroyed.</summary>
    public event Action<KinloPart, KinloSlot>? PartDisabledInSlot;

    public string? Identifier => m_Identifier.OrNull()?.Identifier;

    /// <summary>What the anchors of a part in the slot follow.</summary>
    public IDock? Dock => m_Dock.As<IDock>();

    /// <summary>An anchor of the kind by which parts are aligned; without one they are aligned by their origin.</summary>
    public AlignableAnchor? AlignableAnchor => m_AlignableAnchor.OrNull();

    /// <summary>The layer that parts go into.</summary>
    public Layer? Layer => this.Cached(ref m_Layer);

    /// <summary>The part that the slot is on.</summary>
    public KinloPart? ParentPart => this.CachedInParents(ref m_ParentPart);

    /// <summary>The part in the slot. One that only stands until the end of the frame does not count.</summary>
    public KinloPart? ChildPart => this.Own<KinloPart, KinloSlot>().Find(part => !part.IsDoomed());

    /// <summary>Puts a part in place of whatever the slot holds.</summary>
    public void SetPart(KinloPart? part)
    {
        DestroyAllParts();
        AddPart(part);
    }

    /// <summary>Destroys whatever the slot holds, at the end of the frame.</summary>
    public void DestroyAllParts()
    {
        foreach (var part in Object.GetAllInChildren<KinloPart>(includeInactive: true)) part.Discard();
    }

    /// <summary>Puts a part in front of whatever the slot holds.</summary>
    public void AddPart(KinloPart? part)
    {
        if (!part.IsAlive()) return;

        // Without layers there is no depth to keep, but the part must not be left lying in the scene.
        if (Layer is { } own && part.Layer is { } layer) own.Add(layer);
        else part.Transform.Root.SetParent(Transform);
        AlignPart(part);
        AnchorToDock(part);
    }

    /// <summary>Gives a part the slot's turn and scale, and moves its alignment point onto the slot.</summary>
    public void AlignPart(KinloPart part)
    {
        // Turn and scale come first: they move the alignment point.
        var place = PlaceOf(part);
        (place.LocalRotation, place.LocalScale) = (Quaternion.Identity, Vector3.One);
        place.XY += Transform.XY - GetAlignmentPoint(part).XY();
    }

    /// <summary>The point of a part, in the scene, that goes onto the slot.</summary>
    public Vector3 GetAlignmentPoint(KinloPart part) => (FindAnchor(part)?.Transform ?? PlaceOf(part)).XY.WithZ(0f);

    /// <summary>Has a part's anchors follow the slot's dock.</summary>
    public void AnchorToDock(KinloPart part)
    {
        foreach (var anchor in part.MoveableAnchors) anchor.OrNull()?.Dock = Dock;
    }

    /// <summary>Lets a part go to the top level of the scene, if it is in this slot.</summary>
    public void RemovePart(KinloPart? part)
    {
        if (part.OrNull()?.Layer is not { } layer || Layer is not { } own || layer.Parent != own) return;
        own.Remove(layer);
        DetachFromDock(part!);
    }

    /// <summary>Frees those of a part's anchors that follow the slot's dock.</summary>
    public void DetachFromDock(KinloPart part)
    {
        foreach (var anchor in part.MoveableAnchors)
        {
            if (anchor.IsAlive() && anchor.Dock == Dock) anchor.Dock = null;
        }
    }

    /// <summary>Moves the slot onto its dock, keeping its depth.</summary>
    public void AlignWithDock()
    {
        if (Dock is { } dock) Transform.XY = dock.Transform.XY;
    }

    /// <summary>Raises <see cref="PartEnabledInSlot"/>.</summary>
    public void OnPartEnable(KinloPart part) => PartEnabledInSlot?.Invoke(part, this);

    /// <summary>Raises <see cref="PartDisabledInSlot"/>.</summary>
    public void OnPartDisable(KinloPart part) => PartDisabledInSlot?.Invoke(part, this);

    private static Transform PlaceOf(KinloPart part) => part.Layer?.Transform ?? part.Transform;

    /// <summary>Leaves the part's own switch out of account: the factory puts parts in while they are off.</summary>
    private Component? FindAnchor(KinloPart part)
    {
        if (AlignableAnchor?.GetType() is not { } kind) return null;
        var anchor = part.Object.Get(kind);
        foreach (var child in part.Transform.Children) anchor ??= child.Object.GetInChildren(kind);
        return anchor;
    }
}
