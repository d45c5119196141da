namespace Nestwick.Studio;

/// <summary>One room. What it holds is measured from the middle of its lower edge.</summary>
internal sealed record RoomLayout(string Name, string Art, float Width = 1280f)
{
    /// <summary>Layers of the room's drawing that stand in front of some of its things.</summary>
    public RoomFront? Front { get; init; }

    /// <summary>The places that belong to no fixture.</summary>
    public PlaceLayout[] Places { get; init; } = [];

    /// <summary>The furniture and playthings.</summary>
    public FixtureLayout[] Fixtures { get; init; } = [];

    /// <summary>What stands on the floor line at the start; later ones are nearer.</summary>
    public HomeLayout[] Floor { get; init; } = [];
}

/// <summary>Layers that are drawn as if their foot were at some y.</summary>
internal sealed record RoomFront(float Y, string[] Layers);
