namespace VantoPlayset.Pieces;

/// <summary>Offers a kind on demand.</summary>
public interface ISKUProvider
{
    /// <summary>The kind's key, if there is one. Reading it may move the provider on to its next kind.</summary>
    string? Value { get; }
}

/// <summary>Offers a map of kinds on demand.</summary>
public interface ISKUMapProvider
{
    /// <summary>The map, if there is one.</summary>
    PieceSKUMap? Value { get; }
}
