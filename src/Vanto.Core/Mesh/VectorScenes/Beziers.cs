namespace VantoVectorGraphics;

/// <summary>One cubic curve from P0 to P3, pulled towards P1 and P2.</summary>
public record struct BezierSegment(Vector2 P0, Vector2 P1, Vector2 P2, Vector2 P3);

/// <summary>One entry of a path: the start and control points of a curve that ends at the next entry's start.</summary>
public record struct BezierPathSegment(Vector2 P0, Vector2 P1, Vector2 P2);

/// <summary>An outline; its last entry curves back to the first when it is closed, and is only an end point when not.</summary>
public record struct BezierContour(BezierPathSegment[] Segments, bool Closed);
