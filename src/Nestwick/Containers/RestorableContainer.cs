using VantoPlayset.Pieces;
using VantoPlayset.Scene.Restoring;

namespace Nestwick;

/// <summary>Restores what the container on its object has swallowed, in place of its first pieces.</summary>
public sealed class RestorableContainer : RestorableObject
{
    private ContainerInventory? m_Container;

    private ContainerInventory? Container => this.Cached(ref m_Container);

    public override object SaveState() => new RestoreData([.. Container?.Inventory.Reverse().Select(static piece => piece.SKU) ?? []]);

    public override void RestoreState(object? savedData)
    {
        if (savedData is not RestoreData data || Container is not { } container) return;
        while (container.PopInventoryTop() is { } piece) PieceUtil.Stash(piece);
        foreach (var kind in data.Kinds)
        {
            if (PieceManager.Instance?.GetPiece(kind) is { } piece) container.AddToInventory(piece);
        }
    }

    // The first pieces may lie anywhere in the snapshot: drawn again, they would be doubled, or take the stock that it needs.
    protected override void OnCreated()
    {
        if (PlaysetSceneRestorer.SceneData is not null) Container?.DisableFilling();
    }

    /// <summary>The kinds in the order in which they were swallowed.</summary>
    public sealed record RestoreData(List<string> Kinds);
}
