namespace VantoKinlo.Creator;

/// <summary>Takes the mesh of the season each time it is enabled.</summary>
public sealed class SeasonalIcon : Component
{
    [Authored] internal MeshHolder? m_MeshHolder;
    [Authored] internal List<TriangleMesh?> m_SeasonalMeshes = [];

    /// <summary>What holds the object's mesh.</summary>
    public MeshHolder? MeshHolder => this.Cached(ref m_MeshHolder);

    /// <summary>A mesh for each season; the last one also serves the seasons after it.</summary>
    public IReadOnlyList<TriangleMesh?> SeasonalMeshes => m_SeasonalMeshes;

    protected override void OnEnabled()
    {
        if (SeasonManager.Instance is not { } seasons || MeshHolder is not { } holder || m_SeasonalMeshes.Count == 0) return;
        holder.Mesh = m_SeasonalMeshes[Math.Min((int)seasons.CurrentSeason, m_SeasonalMeshes.Count - 1)];
    }
}
