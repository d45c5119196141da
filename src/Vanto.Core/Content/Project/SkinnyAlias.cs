namespace VantoApp.Content;

/// <summary>One entry of <see cref="SkinnyAliases"/>.</summary>
public struct SkinnyAlias(string contentName, string contentPath, string linkPath)
{
    /// <summary>What the content is called.</summary>
    [Authored] public string? ContentName = contentName;

    /// <summary>Where the content lies.</summary>
    [Authored] public string? ContentPath = contentPath;

    /// <summary>Where it is linked to.</summary>
    [Authored] public string? LinkPath = linkPath;
}
