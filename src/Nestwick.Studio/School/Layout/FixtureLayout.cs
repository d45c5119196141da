namespace Nestwick.Studio;

/// <summary>Something that stays put, by the middle of its foot. Its places are measured from there.</summary>
/// <param name="Is">The class in <c>School/Fixtures</c> that builds it.</param>
/// <param name="X">The distance from the middle of the room.</param>
/// <param name="Y">The distance from the lower edge.</param>
internal sealed record FixtureLayout(string Is, float X, float Y)
{
    /// <summary>Its drawing in <c>art/fixtures</c>, unless that is named like the class.</summary>
    public string? Art { get; init; }

    /// <summary>The y by which it is sorted among the others, for what stands on or in something else.</summary>
    public float? Depth { get; init; }

    /// <summary>What can carry something, farthest first.</summary>
    public PlaceLayout[] Places { get; init; } = [];

    /// <summary>What it offers.</summary>
    public SupplyLayout? Supply { get; init; }
}
