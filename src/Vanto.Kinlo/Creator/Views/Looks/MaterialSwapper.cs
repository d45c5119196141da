namespace VantoKinlo.Creator.Views;

/// <summary>Exchanges the materials of tiles by name.</summary>
public sealed class MaterialSwapper : Component
{
    [Authored] internal List<SwappableMaterial> m_SwappableMaterials = [];

    private Dictionary<string, Material?>? m_MaterialLookup;

    /// <summary>What takes the place of each material name; of two pairs with one name the first counts.</summary>
    public IReadOnlyDictionary<string, Material?> MaterialLookup => m_MaterialLookup ??= m_SwappableMaterials
        .Where(pair => pair.ReferenceMaterial.IsAlive())
        .DistinctBy(pair => pair.ReferenceMaterial!.Name)
        .ToDictionary(pair => pair.ReferenceMaterial!.Name, pair => pair.SwapMaterial);

    /// <summary>Reads the pairs anew.</summary>
    public void Init() => m_MaterialLookup = null;

    /// <summary>Exchanges the listed materials in all that an item draws.</summary>
    public void SwapMaterials(SceneObject item)
    {
        foreach (var renderer in item.GetAllInChildren<Drawable>(includeInactive: true))
        {
            if (renderer.SharedMaterial is { } own && MaterialLookup.TryGetValue(own.Name, out var swap)) renderer.SharedMaterial = swap;
        }
    }

    /// <summary>A material, and what takes its place.</summary>
    public struct SwappableMaterial(Material? referenceMaterial, Material? swapMaterial)
    {
        [Authored] internal Material? m_ReferenceMaterial = referenceMaterial;
        [Authored] internal Material? m_SwapMaterial = swapMaterial;

        /// <summary>The material whose name is looked for.</summary>
        public readonly Material? ReferenceMaterial => m_ReferenceMaterial;

        /// <summary>The material that is drawn instead.</summary>
        public readonly Material? SwapMaterial => m_SwapMaterial;
    }
}
