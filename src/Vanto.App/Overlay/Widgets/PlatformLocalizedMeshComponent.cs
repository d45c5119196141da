using VantoLocalization;
using VantoUI;

namespace VantoStore;

/// <summary>At each repaint of its view, shows the mesh for this build's store in the player's language, or nothing without one.</summary>
public sealed class PlatformLocalizedMeshComponent : Component
{
    [Authored] internal MeshGraphic? m_MeshGraphic;
    [Authored] internal LocalizedMeshReference? m_AppleStoreLocalizedMeshReference;
    [Authored] internal LocalizedMeshReference? m_GooglePlayLocalizedMeshReference;

    private Routine? m_LocalizationMeshRoutine;

    /// <summary>The meshes for this build's store.</summary>
    public LocalizedMeshReference? LocalizedMeshReference => m_GooglePlayLocalizedMeshReference.OrNull();

    /// <summary>The graphic.</summary>
    public MeshGraphic? MeshGraphic => m_MeshGraphic.OrNull();

    /// <summary>Loads the mesh, in place of any load under way; at once while the object is inactive.</summary>
    public void OnViewRepaint(View? view)
    {
        StopRoutine(m_LocalizationMeshRoutine);
        if (MeshGraphic is not { } graphic) return;
        if (LocalizedMeshReference is not { } meshes) graphic.Object.SetActive(false);
        else if (Object.ActiveInHierarchy)
            m_LocalizationMeshRoutine = StartRoutine(LocalizedMeshGraphicLoader.Show(meshes.LoadAsync(), graphic));
        else if (meshes.Load().asset is { } mesh) graphic.Mesh = mesh;
    }

    protected override void OnCreated() => Object.Add<ViewListener>().ViewRepaintImpl = OnViewRepaint;
}
