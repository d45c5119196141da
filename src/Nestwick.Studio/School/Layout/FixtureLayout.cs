namespace Nestwick.Studio;

/// <summary>Something that stays put, by the middle of its foot. Its places are measured from there.</summary>
internal sealed record FixtureLayout(string Art, float X, float Y)
{
    /// <summary>Whether it casts no shadow on the ground.</summary>
    public bool Hangs { get; init; }

    /// <summary>How often the drawing stands side by side.</summary>
    public int Repeats { get; init; } = 1;

    /// <summary>Groups that stand otherwise than they were drawn, behind the places.</summary>
    public PartLayout[] Parts { get; init; } = [];

    /// <summary>Groups that are drawn over the places.</summary>
    public string[] Front { get; init; } = [];

    /// <summary>What can carry something, farthest first.</summary>
    public PlaceLayout[] Places { get; init; } = [];

    /// <summary>What it offers, in front of its places.</summary>
    public SupplyLayout[] Supplies { get; init; } = [];

    /// <summary>The clip that a touch plays.</summary>
    public string? Sound { get; init; }

    /// <summary>Whether it gives under the finger.</summary>
    public bool Squashes { get; init; }

    /// <summary>A hidden group that every other touch shows.</summary>
    public string? Switches { get; init; }

    /// <summary>Whether every other touch darkens the room.</summary>
    public bool DimsRoom { get; init; }

    /// <summary>The clips of the groups "key-1", "key-2" and so on.</summary>
    public string[] Keys { get; init; } = [];
}

/// <summary>A group turned against the clock about its pivot, or narrowed towards it; less than 0 flips it, like an open door.</summary>
internal sealed record PartLayout(string Name, float Turn = 0f, float Narrow = 1f);
