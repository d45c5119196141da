using VantoPlayset.Core;

namespace VantoKinlo.Creator.Views.Controls;

/// <summary>The cell that a scroll view makes for one tile.</summary>
public sealed class Selectable : Component, IObjectElement
{
    [Authored] internal SceneObject? m_Cell;
    [Authored] internal SceneObject? m_Element;

    private MeshRenderer[]? m_Meshes;
    private IToggleControl? m_MeshToggle;

    public Moveable? ContainerMoveable { get; set; }

    public SceneObject? Cell { get => m_Cell.OrNull() ?? Object; set => m_Cell = value; }

    public SceneObject? Element { get => m_Element.OrNull() ?? Object; set => m_Element = value; }

    public MeshRenderer[] Meshes => m_Meshes ??= [.. Object.GetAllInChildren<MeshRenderer>()];

    /// <summary>The look that shows whether the tile is selected, if it has one.</summary>
    public IToggleControl? MeshToggle => this.CachedInChildren(ref m_MeshToggle, includeInactive: true);

    public void SetMaterial(Material? material)
    {
        foreach (var mesh in Meshes) mesh.SharedMaterial = material;
    }
}
