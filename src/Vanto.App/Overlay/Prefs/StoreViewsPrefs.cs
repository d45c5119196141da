using VantoCore.Resources;

namespace VantoStore;

/// <summary>The view table: which template shows each type of view.</summary>
public sealed class StoreViewsPrefs
{
    [Authored] internal List<ViewReference> m_ViewReferences = [];
    [Authored] internal List<string> m_TemplateSearchLocations = [];

    private Dictionary<Type, string?>? m_ViewResourceGuidDict;

    /// <summary>The folders in which an author keeps view templates; setting it changes nothing.</summary>
    public List<string> TemplateSearchLocations { get => m_TemplateSearchLocations; set { } }

    private Dictionary<Type, string?> Guids => m_ViewResourceGuidDict ??= BuildTable();

    /// <summary>The guid of a view type's template; null, with an error, if the type is not listed.</summary>
    public string? GetViewGuidForType(Type type)
    {
        if (!Guids.TryGetValue(type, out var guid))
            Log.Error($"Could not guid for type {type.Name}. Make sure a prefab is set in StorePrefs", StoreContext.Store);
        return guid;
    }

    /// <summary>Whether a view type is listed with a guid.</summary>
    public bool HasViewTemplateForType(Type type) => !string.IsNullOrEmpty(Guids.GetValueOrDefault(type));

    /// <summary>The template of a view type; null if there is none, with an error if the type is listed all the same.</summary>
    public ResourceReference? GetViewTemplateForType(Type type)
    {
        if (!Guids.TryGetValue(type, out var guid)) return null;
        if (!string.IsNullOrEmpty(guid) && ResourceMap.Contains(guid)) return new() { Guid = guid };

        Log.Error(
            string.IsNullOrEmpty(guid)
                ? $"Could not get prefab for type {type.Name}. Make sure a prefab is set in StorePrefs"
                : $"Could not get find prefab guid for type {type.Name} in resource map. Make sure you update the resource map",
            StoreContext.Store);
        return null;
    }

    /// <summary>For authors: lists exactly the types that are marked as referenceable, by name, and keeps the guids they have.</summary>
    public void UpdateViewReferences() => m_ViewReferences =
    [
        .. ReflectionHelpers.GetTypesWithAttribute<ReferenceableViewAttribute>()
            .OrderBy(type => type.Name, StringComparer.InvariantCulture)
            .SelectMany(type => m_ViewReferences
                .Where(reference => reference.m_AssemblyQualifiedName == type.FullName)
                .DefaultIfEmpty(new() { m_AssemblyQualifiedName = type.FullName, m_ResourceGuid = "" })),
    ];

    private Dictionary<Type, string?> BuildTable()
    {
        var table = new Dictionary<Type, string?>();
        foreach (var reference in m_ViewReferences)
        {
            if (GameTypes.Find(reference.m_AssemblyQualifiedName) is { } type) table.TryAdd(type, reference.m_ResourceGuid);
            else Log.Warning($"Could not find type for name {reference.m_AssemblyQualifiedName}", StoreContext.Store);
        }

        return table;
    }

    /// <summary>A row of the table; of two for one type, the first counts.</summary>
    public sealed class ViewReference
    {
        [Authored] internal string? m_ResourceGuid;
        [Authored] internal string? m_AssemblyQualifiedName;
    }
}
