namespace Engine;

/// <summary>The corners, the middles of the edges and the middle of a rectangle.</summary>
public enum CanvasAlignment
{
    UpperLeft, UpperCenter, UpperRight,
    MiddleLeft, MiddleCenter, MiddleRight,
    LowerLeft, LowerCenter, LowerRight,
}

/// <summary>Reads a <see cref="CanvasAlignment"/> as numbers.</summary>
public static class CanvasAlignments
{
    /// <summary>The point in shares of the rectangle from its lower left corner: 0, 0.5 or 1 each way.</summary>
    public static Vector2 ToShares(this CanvasAlignment point) => new((int)point % 3 * 0.5f, 1f - (int)point / 3 * 0.5f);
}
