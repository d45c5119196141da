using VantoPlayset.Looking;

namespace VantoKinlo.Creator.Views.Controls;

/// <summary>The cell that a wheel makes for one item.</summary>
public sealed class WheelElement : Component, IControlElement
{
    private MeshRenderer[]? m_Meshes;
    private GrabbedLookTarget? m_GrabbedLookTarget;

    public SceneObject? Cell { get; set; }

    public SceneObject? Element { get; set; }

    /// <summary>The real item that a filler repeats.</summary>
    public SceneObject? MappedElement { get; set; }

    /// <summary>The item that selecting this cell means.</summary>
    public SceneObject? SelectedElement => MappedElement.OrNull() ?? Element;

    public MeshRenderer[] Meshes => m_Meshes ??= [.. Object.GetAllInChildren<MeshRenderer>()];

    public void SetMaterial(Material? material) { }

    /// <summary>Hides the cell, and lets nobody go on looking at it.</summary>
    public void Disable()
    {
        if (this.CachedInChildren(ref m_GrabbedLookTarget) is { IsActive: true } target) target.Deactivate();
        Cell?.SetActive(false);
    }
}
