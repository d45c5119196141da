namespace VantoPlayset.Core;

/// <summary>A contact point of a piece, at its object's position. Its exact class says which point it is.</summary>
public class AlignableAnchor : Component
{
    /// <summary>The position in the scene.</summary>
    public Vector2 Position => Transform.XY;
}

/// <summary>The point that a piece stands on.</summary>
public sealed class FootAnchor : AlignableAnchor;

/// <summary>The point that a character sits on.</summary>
public sealed class ButtAnchor : AlignableAnchor;
