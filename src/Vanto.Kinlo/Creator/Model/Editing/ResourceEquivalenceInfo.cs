using VantoKinlo.Content;
using VantoKinlo.Identifiers;

namespace VantoKinlo.Creator;

/// <summary>Lists the bodies, and for every part its counterpart on each. What is not listed comes off with a new body.</summary>
public sealed class ResourceEquivalenceInfo : Asset, IAuthoredHooks
{
    /// <summary>The name of the field that lists the bodies.</summary>
    public const string FieldRigConfigs = nameof(m_Rigs);

    /// <summary>The name of the field that lists the counterparts.</summary>
    public const string FieldResourceEquivalences = nameof(m_Equivalences);

    [Authored] internal List<RigConfig> m_Rigs = [];
    [Authored] internal List<PropertyIdentifierInfo?> m_RigSpecificProperties = [];
    [Authored] internal List<ResourceEquivalence> m_Equivalences = [];

    private Dictionary<string, ResourceEquivalence>? m_ResourceMap;
    private Dictionary<string, int>? m_RigPartIndexMap;
    private HashSet<string>? m_RigSpecficPropertyLookup;

    /// <summary>How an author came by a counterpart.</summary>
    public enum AssignmentMode
    {
        Automatic = 0,
        ManualPlaceholder = 1,
        Locked = 2,
    }

    /// <summary>The bodies.</summary>
    public IReadOnlyList<RigConfig> Rigs => m_Rigs;

    /// <summary>The counterparts of each part.</summary>
    public IReadOnlyList<ResourceEquivalence> Equivalences => m_Equivalences;

    /// <summary>The properties whose values differ from body to body as parts do.</summary>
    public IReadOnlyList<PropertyIdentifierInfo?> RigSpecificProperties => m_RigSpecificProperties;

    /// <summary>The ids of the bodies, as a new list.</summary>
    public List<string?> RigPartIdentifiers =>
        [.. m_Rigs.Select(static rig => rig.m_RigPartInfo).OfType<PartInfo>().Select(static part => part.Identifier)];

    /// <summary>Where each body stands in <see cref="Rigs"/>.</summary>
    public IReadOnlyDictionary<string, int> RigPartIndexMap =>
        m_RigPartIndexMap ??= Enumerable.Range(0, m_Rigs.Count).MapById(index => m_Rigs[index].m_RigPartInfo?.Identifier);

    /// <summary>Finds the counterpart of a part on a body; without one, the part's own id comes back.</summary>
    public bool TryGetResourceForRig(string? partId, string? rigId, out string? resourceForRigId)
    {
        m_ResourceMap ??= m_Equivalences.Where(static entry => entry.m_EquivalenceItems is not null)
            .MapById(static entry => entry.m_ResourceInfo.As<IKinloResource>()?.Identifier);
        var counterpart = partId is null ? null : m_ResourceMap.GetValueOrDefault(partId).m_EquivalenceItems?
            .Where(item => item.m_RigPartInfo is { } rig && rig.Identifier == rigId)
            .Select(static item => item.m_ResourceInfo.As<IKinloResource>()?.Identifier)
            .FirstOrDefault(static id => !string.IsNullOrEmpty(id));
        resourceForRigId = counterpart ?? partId;
        return counterpart is not null;
    }

    /// <summary>Whether the values of a property differ from body to body.</summary>
    public bool IsPropertyRigEquivalenceResource(string propertyId) =>
        (m_RigSpecficPropertyLookup ??= m_RigSpecificProperties.IdSet()).Contains(propertyId);

    void IAuthoredHooks.BeforeSave() => DropMaps();

    void IAuthoredHooks.AfterLoad() => DropMaps();

    private void DropMaps() => (m_ResourceMap, m_RigPartIndexMap) = (null, null);

    /// <summary>A body.</summary>
    public struct RigConfig
    {
        [Authored] internal PartInfo? m_RigPartInfo;
        [Authored] internal PartInfo? m_CopyFromRigPartInfo;
    }

    /// <summary>A part with its counterparts.</summary>
    public struct ResourceEquivalence
    {
        [Authored] internal Asset? m_ResourceInfo;
        [Authored] internal List<ResourceEquivalenceItem>? m_EquivalenceItems;
    }

    /// <summary>The counterpart on one body.</summary>
    public struct ResourceEquivalenceItem
    {
        [Authored] internal PartInfo? m_RigPartInfo;
        [Authored] internal Asset? m_ResourceInfo;
        [Authored] internal AssignmentMode m_Assignment;
    }
}
