namespace VantoKinlo.Creator.Views.Controls;

/// <summary>Shows one of two looks of a tile.</summary>
public sealed class MeshToggle : Component, IToggleControl
{
    [Authored] internal SceneObject? m_OnMesh;
    [Authored] internal SceneObject? m_OffMesh;

    /// <summary>The look when selected.</summary>
    public SceneObject? OnMesh => m_OnMesh.OrNull();

    /// <summary>The look when not selected.</summary>
    public SceneObject? OffMesh => m_OffMesh.OrNull();

    public bool IsToggleable => OnMesh is not null && OffMesh is not null;

    // The mesh's own switch decides: a tile that is scrolled out of sight must still be able to lose its selection.
    public bool IsSelected => IsToggleable && OnMesh!.ActiveSelf;

    public void Toggle()
    {
        if (!IsToggleable) return;
        var wasSelected = IsSelected;
        OnMesh!.SetActive(!wasSelected);
        OffMesh!.SetActive(wasSelected);
    }
}
