namespace VantoKinlo.Content;

/// <summary>The id of a part, and the way to its template.</summary>
public sealed class PartInfo : Asset, IPart, IKinloResourceAlias
{
    [Authored, AssetGuid] internal string? m_Identifier;
    [Authored] internal string? m_TemplateGuid;

    public string? Identifier => m_Identifier;

    public string? TemplateGuid => m_TemplateGuid;

    public string? ResourceGuid => m_TemplateGuid;
}
