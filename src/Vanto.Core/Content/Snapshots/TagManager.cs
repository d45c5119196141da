namespace VantoApp.Content;

/// <summary>The names that a content gives its layers, and its tags.</summary>
public sealed class TagManager : Asset
{
    [Authored] internal ContentInfo? m_ContentInfo;
    [Authored] internal string?[] layers = [];
    [Authored] internal string[] tags = [];

    /// <summary>The name of each layer; null for one that is not used.</summary>
    public string?[] Layers => layers;

    /// <summary>The tags.</summary>
    public string[] Tags => tags;

    /// <summary>Restores the standard layer names, and no tags.</summary>
    public void Reset()
    {
        layers = ["Default", "TransparentFX", "Ignore Raycast", null, "Water", "UI"];
        Array.Resize(ref layers, RenderLayers.Count);
        tags = [];
    }

    protected override void OnAuthored() => Reset();
}
