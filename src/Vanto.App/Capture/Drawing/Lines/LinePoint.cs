namespace VantoDrawing;

/// <summary>A point of a stroke; its weight is half the width of the core there.</summary>
public readonly record struct LinePoint(Rgba Color, Vector2 Position, float Weight)
{
    /// <summary>The colour at the outer edge of the fringe.</summary>
    public Rgba Transparent => Color with { A = 0f };
}
