using VantoCore.Resources;

namespace VantoLocalization;

/// <summary>Names one asset for each language. As a plain reference, it names the one for the current locale.</summary>
public abstract class LocalizedResourceReferenceBase : Asset, IResourceReference, IAuthoredHooks
{
    [Authored] internal List<string?>? m_Identifiers;
    [Authored] internal List<string?>? m_Guids;

    private readonly Dictionary<string, Info> m_Dictionary = [];

    /// <summary>A copy of the languages.</summary>
    public string?[] Identifiers => [.. m_Identifiers ?? []];

    /// <summary>A copy of the guids, in the order of the languages.</summary>
    public string?[] Guids => [.. m_Guids ?? []];

    public virtual string? Guid => GetInfo(Locale.Current).Guid;

    public virtual string? AssetBundleName => ResourceMap.GetAssetBundleName(Guid ?? "");

    public virtual string? AssetPath => ResourceMap.GetAssetPath(Guid ?? "");

    public virtual string? ResourcePath => ResourceMap.GetResourcePath(Guid ?? "");

    /// <summary>The type of the assets.</summary>
    public virtual Type GetResourceType() => typeof(Node);

    /// <summary>The entry of exactly one identifier; an empty one if there is none.</summary>
    public Info GetInfo(string? identifier) => string.IsNullOrEmpty(identifier) ? default : m_Dictionary.GetValueOrDefault(identifier);

    /// <summary>The first valid entry among some languages, else that of the last of them.</summary>
    public Info GetInfo(LanguageChoice choice)
    {
        var (languages, info) = (choice.Languages, default(Info));
        for (var i = 0; i < languages.Count && !info.IsValid; i++) info = GetInfo(languages[i].Identifier);
        return info;
    }

    /// <summary>The plain reference for exactly one identifier, if it has an asset.</summary>
    public ResourceReference? GetResourceReference(string? identifier) => GetResourceReference(GetInfo(identifier));

    /// <summary>The plain reference for the first of some languages that has an asset.</summary>
    public ResourceReference? GetResourceReference(LanguageChoice languages) => GetResourceReference(GetInfo(languages));

    /// <summary>The plain reference of a valid entry, made once and kept.</summary>
    public ResourceReference? GetResourceReference(Info info)
    {
        if (info is { IsValid: true, Identifier: { } identifier, ResourceReference: null })
            m_Dictionary[identifier] = info = info with { ResourceReference = new() { Guid = info.Guid } };
        return info.ResourceReference;
    }

    public virtual void AfterLoad()
    {
        m_Dictionary.Clear();
        foreach (var (identifier, guid) in (m_Identifiers ??= []).Zip(m_Guids ??= []))
        {
            if (identifier is not null) m_Dictionary[identifier] = new(identifier, guid);
        }
    }

    /// <summary>Gives the reference its languages and their assets, as an author does.</summary>
    internal void SetEntries(params IReadOnlyList<(string Identifier, string? Guid)> entries)
    {
        m_Identifiers = [.. entries.Select(entry => entry.Identifier)];
        m_Guids = [.. entries.Select(entry => entry.Guid)];
        AfterLoad();
    }

    protected override void OnAuthored() =>
        SetEntries([.. Language.DefaultLanguages.Select(language => (language.Identifier, (string?)null))]);

    /// <summary>One language with its asset.</summary>
    public readonly record struct Info(string? Identifier, string? Guid, ResourceReference? ResourceReference = null)
    {
        /// <summary>Whether the entry names both a language and an asset.</summary>
        public bool IsValid => !string.IsNullOrEmpty(Identifier) && !string.IsNullOrEmpty(Guid);
    }
}
