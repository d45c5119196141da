namespace Nestwick.Studio;

/// <summary>Who is somewhere at the start.</summary>
internal record HomeLayout(float X)
{
    /// <summary>A stack from the bottom up: a tower, or somebody and a hat.</summary>
    public string[] Holds { get; init; } = [];

    /// <summary>What the lowest one has in the hand on the left of the screen.</summary>
    public string? Left { get; init; }

    /// <summary>What it has in the other hand.</summary>
    public string? Right { get; init; }
}

/// <summary>A point that carries one thing.</summary>
internal sealed record PlaceLayout(float X, float Y) : HomeLayout(X)
{
    /// <summary>What it takes, and how.</summary>
    public PlaceKind Fits { get; init; }

    /// <summary>The size at which things are shown here.</summary>
    public float Scale { get; init; } = 1f;

    /// <summary>How far they lean, against the clock.</summary>
    public float Turn { get; init; }

    /// <summary>Whether they cast a shadow.</summary>
    public bool OnGround { get; init; }
}

/// <summary>What a place takes, and how.</summary>
internal enum PlaceKind
{
    /// <summary>Anything stands here.</summary>
    Top,

    /// <summary>Only things stand here: it is too high or too small for a character.</summary>
    Thing,

    /// <summary>Characters sit here, and things stand.</summary>
    Seat,

    /// <summary>Hats and backpacks hang here.</summary>
    Hook,

    /// <summary>Cups stand here.</summary>
    Cup,

    /// <summary>Pictures hang here.</summary>
    Canvas,
}
