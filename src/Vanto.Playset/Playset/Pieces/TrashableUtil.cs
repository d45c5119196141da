namespace VantoPlayset.Trashing;

/// <summary>Asks anything whether it may be thrown away.</summary>
public static class TrashableUtil
{
    /// <summary>Whether the item says that bins may take it.</summary>
    public static bool IsTrashable(object? item) => item is ITrashable { IsTrashable: true };
}
