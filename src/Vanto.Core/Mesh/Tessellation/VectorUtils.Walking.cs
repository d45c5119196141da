using VantoPolygon;
using static VantoVectorGraphics.PathDistanceForwardIterator;

namespace VantoVectorGraphics;

public static partial class VectorUtils
{
    /// <summary>Tells whether some of a stretch is left to walk, and how far to go next.</summary>
    public static bool TryGetMoreRemainingUnits(
        ref float unitsRemaining, PathDistanceForwardIterator pathIt, double startingLength, float distance, float stepDistance)
    {
        var left = (float)(distance - (pathIt.LengthSoFar - startingLength));
        if (left <= MathF.Max(Epsilon, Epsilon * distance * 100f)) return false;

        unitsRemaining = MathF.Min(left, stepDistance);
        return true;
    }

    /// <summary>Walks a stretch and pauses wherever a point belongs, short of the stretch's or the path's end.</summary>
    internal static IEnumerable<Result> Stops(PathDistanceForwardIterator walker, float distance, float stepDistance)
    {
        var start = walker.LengthSoFar;
        var remaining = MathF.Min(stepDistance, distance);
        while (true)
        {
            WorkLimit.Spend(WorkLimit.Point);
            var result = walker.AdvanceBy(remaining, out remaining);
            if (result == Result.Ended) yield break;
            if (result == Result.NewSegment) yield return result;
            if (remaining <= Epsilon && !TryGetMoreRemainingUnits(ref remaining, walker, start, distance, stepDistance)) yield break;
            if (result == Result.Stepped) yield return result;
        }
    }

    // False for a contour without a curve; throws for options or numbers with which no walk would end.
    private static bool CanWalk(BezierContour contour, TessellationOptions options)
    {
        if (options.StepDistance is not >= Epsilon) throw new ArgumentException("stepDistance too small");

        WorkLimit.Spend(WorkLimit.Sample * (1L + (contour.Segments?.Length ?? 0)));
        foreach (var (p0, p1, p2) in contour.Segments ?? [])
            VectorClip.RequireInRange(Vector2.Max(Vector2.Abs(p0), Vector2.Max(Vector2.Abs(p1), Vector2.Abs(p2))));
        return contour.Segments is { Length: >= 2 };
    }
}
