namespace VantoTouch;

/// <summary>A touch area that hits only on the triangles of its meshes, all placed by the area's object wherever they hang.</summary>
public class MeshTouchArea : TouchArea
{
    private List<MeshHolder>? m_MeshFilters;

    /// <summary>Whether the meshes are looked for anew at each use; it stays set until its setter clears it.</summary>
    public bool IsDirty { get; set; }

    /// <summary>The mesh holders on the active objects at and below the area.</summary>
    public List<MeshHolder> MeshFilters =>
        m_MeshFilters is null || IsDirty ? m_MeshFilters = Object.GetAllInChildren(into: m_MeshFilters) : m_MeshFilters;

    public override bool HitTest(Vector2 screenPoint)
    {
        if (!base.HitTest(screenPoint) || Camera is not { } camera) return false;

        var ray = camera.RayThrough(screenPoint);
        foreach (var holder in MeshFilters)
        {
            if (holder.OrNull()?.Mesh is { } mesh && mesh.IsHitBy(Transform.LocalToScene, ray, camera.Far)) return true;
        }

        return false;
    }
}
