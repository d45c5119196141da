using Clipper2Lib;

namespace VantoPolygon;

public static partial class VantoClipper
{
    /// <summary>How far a rounded corner may stray from its arc, as a share of the offset.</summary>
    public const double OffsetArcTolerance = 0.05;

    private const double MiterLimit = 2.0;

    /// <summary>Grows a polygon by a distance; unless told otherwise, it counts as an open line with round ends.</summary>
    public static PolyTree64 Offset(
        Path64? polygon, long offsetDistance, JoinType joinType = JoinType.Round, EndType endType = EndType.Round) =>
        Offset(ListOf(polygon), offsetDistance, joinType, endType);

    /// <summary>Grows polygons by a distance; unless told otherwise, they count as open lines with round ends.</summary>
    public static PolyTree64 Offset(
        Paths64? polygons, long offsetDistance, JoinType joinType = JoinType.Round, EndType endType = EndType.Round)
    {
        Paths64 result = [];
        Offset(polygons, offsetDistance, ref result, joinType, endType);
        return ToPolyTree(result);
    }

    /// <summary>Grows a polygon by a distance, into the caller's list.</summary>
    public static void Offset(
        Path64? polygon, long offsetDistance, ref Paths64 result, JoinType joinType = JoinType.Round, EndType endType = EndType.Round) =>
        Offset(ListOf(polygon), offsetDistance, ref result, joinType, endType);

    /// <summary>Grows polygons by a distance, into the caller's list.</summary>
    public static void Offset(
        Paths64? polygons, long offsetDistance, ref Paths64 result, JoinType joinType = JoinType.Round, EndType endType = EndType.Round)
    {
        var offsetter = new ClipperOffset(MiterLimit, CalcArcTolerance(offsetDistance));
        offsetter.AddPaths([.. (polygons ?? []).Where(polygon => polygon.Count > 0)], joinType, endType);
        result.Clear();
        offsetter.Execute(offsetDistance, result);
    }

    /// <summary>The band of some width along the inside of polygons; the sign of the width does not matter.</summary>
    public static PolyTree64 Inset(
        Paths64? polygons, long insetDistance, JoinType joinType = JoinType.Round, EndType endType = EndType.Polygon) =>
        Remove(polygons, ToPolygonList(Offset(polygons, -Math.Abs(insetDistance), joinType, endType)));

    /// <summary>How far a rounded corner may stray from its arc; twice as far when shrinking.</summary>
    public static double CalcArcTolerance(long offsetDistance) => OffsetArcTolerance * offsetDistance * (offsetDistance > 0 ? 1 : -2);
}
