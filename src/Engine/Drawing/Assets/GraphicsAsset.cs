namespace Engine;

/// <summary>An asset that gets a copy on the graphics card when it is first drawn; until then any thread may build it.</summary>
public abstract class GraphicsAsset : Asset
{
    private protected GraphicsAsset() { }

    /// <summary>What the card holds for this asset, once it was drawn.</summary>
    internal DeviceCopy? Copy { get; set; }

    /// <summary>Whether the card's copy is missing or out of date.</summary>
    internal bool IsStale { get; set; } = true;

    /// <summary>Gives the card's memory back. Drawing the asset again makes a new copy.</summary>
    public void Release()
    {
        Copy?.Dispose();
        (Copy, IsStale) = (null, true);
    }

    protected override void OnDestroyed() => Release();
}
