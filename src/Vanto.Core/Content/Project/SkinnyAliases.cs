namespace VantoApp.Content;

/// <summary>A packaged list of other names for contents, kept for authoring tools.</summary>
public sealed class SkinnyAliases : Asset
{
    /// <summary>Where the list lies among the project's assets.</summary>
    public const string AssetPath = "Assets/Project/Resources/SkinnyAliases.asset";

    [Authored] internal string? m_SearchFilter = "";
    [Authored] internal string? m_ModuleLinkPath = "";
    [Authored] internal SkinnyAlias[]? m_AllSkinnyAliases;

    /// <summary>The packaged list, if there is one.</summary>
    public static SkinnyAliases? Instance => Packaged.Load<SkinnyAliases>(System.IO.Path.GetFileNameWithoutExtension(AssetPath));

    /// <summary>What a tool searches for.</summary>
    public string? SearchFilter => m_SearchFilter;

    /// <summary>Where modules are linked to.</summary>
    public string? ModuleLinkPath => m_ModuleLinkPath;

    /// <summary>A copy of the list; null if there is none.</summary>
    public List<SkinnyAlias>? AllSkinnyAliases => m_AllSkinnyAliases?.ToList();
}
