/*
 * Treats geometries as fixed-point polygons in scene space, in drawing order, so that no two
 * visible ones overlap. FlattenGeometry keeps the layers so far in a list whose entries do not
 * overlap; a new geometry is cut out of them if opaque, or split into overlaps and a rest if
 * translucent. The results go back into the caller's list, and the Geometry objects themselves are
 * changed. The other methods filter such a list by area or opacity.
 */
using Clipper2Lib;
using VantoPolygon;

namespace VantoVectorGraphics;

public static partial class VectorUtils
{
    private const double TinyPolygonAreaConversion = 1e-10;

    /// <summary>Cuts from each geometry what later ones cover, so that none overlap; what shines through gets a mixed colour.</summary>
    public static void FlattenGeometry(List<Geometry> geoms)
    {
        var entries = geoms.ConvertAll(geom =>
            new PolygonizedGeometry(geom, geom.IsValid ? VectorClip.GetTransformedPolygons(geom) : null));
        // The polygons taken above are already placed, so the transforms are reset; otherwise they
        // would be applied a second time.
        geoms.ForEach(geom => geom.SceneTransform = Matrix2D.identity);
        geoms.Clear();

        var flat = new List<PolygonizedGeometry>();
        foreach (var entry in entries)
        {
            if (entry.PolygonList is null) continue;
            if (!entry.Geometry.IsVisibleMesh)
            {
                // Hidden geometries pass uncut, cut nothing, and come before the visible ones in
                // the result.
                geoms.Add(entry.ToGeometry());
                continue;
            }

            if (entry.Geometry.Color.A == 1f) LayOpaque(entry, flat);
            else LayTranslucent(entry, flat);
            flat.RemoveAll(other => other.PolygonList is not [_, ..]);
        }

        geoms.AddRange(flat.Select(entry => entry.ToGeometry()));
    }

    /// <summary>Drops the outlines of at most some area, never a hole, and the geometries that have none left.</summary>
    public static void RemoveTinyPolygons(
        List<Geometry> geoms, float tinyPolygonArea, out double totalOriginalArea, out double totalNewArea)
    {
        totalOriginalArea = TotalArea();
        foreach (var geom in geoms)
        {
            if (geom.PolygonList is { } polygons && !polygons.TrueForAll(Stays)) geom.PolygonList = [.. polygons.Where(Stays)];
        }

        geoms.RemoveAll(geom => geom.PolygonList is not [_, ..]);
        totalNewArea = TotalArea();

        double TotalArea() => geoms.SelectMany(geom => geom.PolygonList ?? []).Sum(CalcAreaForTinyPolygons);

        // With a limit of 1, outlines of 0.5 and 1 go, while 1.5 and a hole of -0.2 stay.
        bool Stays(Path64 polygon) => CalcAreaForTinyPolygons(polygon) is var area && (area < 0d || area > tinyPolygonArea);
    }

    /// <summary>The area of a geometry's polygon in the drawing's units; a hole's is negative.</summary>
    public static double CalcAreaForTinyPolygons(Path64 polygon) => VantoClipper.Area(polygon) * TinyPolygonAreaConversion;

    /// <summary>Drops every geometry that is not wholly opaque.</summary>
    public static void RemoveTransparentGeometry(List<Geometry> geoms) => geoms.RemoveAll(geom => geom.Color.A < 1f);

    private static void LayOpaque(PolygonizedGeometry top, List<PolygonizedGeometry> flat)
    {
        for (var i = 0; i < flat.Count; i++)
        {
            if (flat[i].Bounds.Overlaps(top.Bounds)) flat[i] = flat[i].Minus(top.PolygonList);
        }

        flat.Add(top);
    }

    private static void LayTranslucent(PolygonizedGeometry top, List<PolygonizedGeometry> flat)
    {
        var (rest, tint) = (top, top.Geometry.Color);
        // The count is fixed first, because the overlaps appended below already contain this tint
        // and must not get it again.
        for (int i = 0, count = flat.Count; i < count; i++)
        {
            if (!flat[i].Bounds.Overlaps(top.Bounds)) continue;
            VantoClipper.Intersect(flat[i].PolygonList ?? [], rest.PolygonList ?? [], out var tree);
            if (tree.Count == 0) continue;

            var (shared, below) = (VantoClipper.ToPolygonList(tree), flat[i].Geometry);
            // An alpha of 0.5 over one of 0.5 gives 0.5 + 0.5 * 0.5 = 0.75; over an opaque
            // geometry the result stays 1.
            var color = Rgba.Lerp(below.Color, tint, tint.A) with { A = below.Color.A + (1f - below.Color.A) * tint.A };
            // The overlap needs a Geometry of its own: the lower one and the rest keep theirs, and
            // ToGeometry stores a single polygon list in each.
            flat.Add(new(new Geometry { Color = color, SceneTransform = below.SceneTransform, UsageFlags = below.UsageFlags }, shared));
            (flat[i], rest) = (flat[i].Minus(shared), rest.Minus(shared));
        }

        flat.Add(rest);
    }

    /// <summary>A geometry with what is left of its polygons, in scene space.</summary>
    private readonly struct PolygonizedGeometry(Geometry geometry, Paths64? polygonList)
    {
        public Geometry Geometry { get; } = geometry;

        public Paths64? PolygonList { get; } = polygonList;

        public RectLong Bounds { get; } = VectorUtils.Bounds(polygonList ?? []);

        public PolygonizedGeometry Minus(Paths64? cover) =>
            new(Geometry, VantoClipper.ToPolygonList(VantoClipper.Remove(PolygonList ?? [], cover ?? [])));

        public Geometry ToGeometry()
        {
            Geometry.PolygonList = PolygonList;
            return Geometry;
        }
    }
}
