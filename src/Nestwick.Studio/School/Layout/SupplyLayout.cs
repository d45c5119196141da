namespace Nestwick.Studio;

/// <summary>Places that fill up again: with the kinds in their order, over and over, and now and then with a rare one.</summary>
internal sealed record SupplyLayout(string Name, PlaceLayout[] Places, string[] Gives)
{
    /// <summary>The rare kinds, which also come in their order.</summary>
    public string[] Rare { get; init; } = [];
}
