/*
 * Checks the way from coloured geometry to triangle meshes, and the steps that prepare or alter
 * it. Most tests start from Box rectangles, pass them through building, filling, flattening,
 * cleaning or slicing, and measure the result by bounds, areas and colours. List order is stacking
 * order, with later geometry on top. Flattening, cleaning and FlipRangeIfNecessary change the
 * lists they are given, so the tests inspect the same list afterwards. Triangles gives signed
 * areas, negative for clockwise.
 */
using VantoVectorGraphics;
using static VantoVectorGraphics.VectorUtils;

namespace Tests.VectorOutput;

public sealed class GeometryToMeshTests
{
    private static readonly Rgba s_Red = new(1f, 0f, 0f);
    private static readonly Rgba s_Blue = new(0f, 0f, 1f);

    [Theory]
    [InlineData(Alignment.Center, true, 50f, 25f)]
    [InlineData(Alignment.BottomCenter, true, 50f, 0f)]
    [InlineData(Alignment.TopLeft, false, 0f, 50f)]
    [InlineData(Alignment.SVGOrigin, false, 25f, 10f)]
    [InlineData(Alignment.SVGOrigin, true, 25f, 40f)]
    [InlineData(Alignment.Custom, true, 7f, 8f)]
    public void A_mesh_lies_around_its_pivot_and_runs_clockwise(Alignment alignment, bool flip, float x, float y)
    {
        var pivot = new Vector2(7f, 8f);

        // At two pixels per unit the box measures 100 by 50. The drawing's origin lies 50 and 20
        // pixels inside it, which is (25, 10), or (25, 40) once y is flipped. A custom pivot is
        // taken as given; the other alignments overwrite it.
        var mesh = BuildMeshFromGeometry([Box(-50f, -20f, 200f, 100f, s_Red)], default, 2f, alignment, ref pivot, 0, flip);

        Assert.Equal(new Vector2(x, y), pivot);
        Assert.Equal(Box3.FromMinMax(new(-x, -y, 0f), new(100f - x, 50f - y, 0f)), mesh.Bounds);
        // The full area with a negative sign means that no triangle faces the other way, whether
        // flipped or not.
        Assert.Equal(-5000f, Triangles(mesh).Sum(triangle => triangle.Area));
    }

    [Fact]
    public void Hidden_geometry_counts_for_the_bounds_and_a_given_rectangle_clamps()
    {
        List<Geometry> geoms = [Box(0f, 0f, 10f, 10f, s_Red), Box(0f, 0f, 40f, 40f, s_Blue)];
        geoms[1].UsageFlags = GeometryUsageFlags.Bounds;
        var pivot = Vector2.Zero;

        // An empty rectangle means that the bounds come from the geometry. The hidden box makes
        // them 40 high, so the red one ends up at 30 to 40 after the flip.
        var free = BuildMeshFromGeometry(geoms, default, 1f, Alignment.BottomLeft, ref pivot, 0);
        // The given frame is 6 by 20. It cuts the width to 6, and the flip within its height puts
        // the box at 10 to 20.
        var framed = BuildMeshFromGeometry(geoms, new Rect(0f, 0f, 6f, 20f), 1f, Alignment.BottomLeft, ref pivot, 0);

        Assert.Equal(Box3.FromMinMax(new(0f, 30f, 0f), new(10f, 40f, 0f)), free.Bounds);
        Assert.Equal(Box3.FromMinMax(new(0f, 10f, 0f), new(6f, 20f, 0f)), framed.Bounds);
    }

    [Fact]
    public void Filling_a_mesh_places_and_flips_the_geometry_and_keeps_its_texture_channels()
    {
        List<Geometry> geoms = [Box(0f, 0f, 2f, 2f, s_Red), Box(0f, 0f, 2f, 2f, s_Blue)];
        (geoms[1].SceneTransform, geoms[1].SettingIndex) = (Matrix2D.Translate(new Vector2(0f, 6f)), 3);
        geoms.ForEach(geom => geom.UVs = geom.Vertices);
        var mesh = TriangleMesh.Quad();

        FillMesh(mesh, geoms, 2f, flipYAxis: true);

        // Together the boxes are 8 / 2 = 4 units high, so the flip sends the first one from 0 to 1
        // up to 3 to 4.
        Assert.Equal([3f, 4f], mesh.Positions[..4].ToArray().Select(position => position.Y).Distinct().Order());
        // Vertex 7 is the last corner of the second box. Its third texture channel carries the
        // setting index 3.
        Assert.Equal(((Rgba32)s_Blue, geoms[1].Vertices[3], new Vector2(3f, 0f)), (mesh.Colors[7], mesh.Uvs()[7], mesh.Uvs(2)[7]));
    }

    [Fact]
    public void The_first_triangle_that_is_no_sliver_decides_on_the_winding_of_its_range()
    {
        List<int> indices = [0, 1, 3, 0, 2, 1, 0, 1, 3, 0, 3, 1];

        // The range starts at index 3, so the first triangle is left alone. The next has a cross
        // product of -0.01, too thin to trust, and the one after it gives +1 and decides. The
        // whole range is then turned, even the last triangle, which ran the other way.
        FlipRangeIfNecessary([new(0f, 0f), new(1f, 0f), new(2f, 0.01f), new(0f, 1f)], indices, 3, 12, flipYAxis: false);

        Assert.Equal([0, 1, 3, 0, 1, 2, 0, 3, 1, 0, 1, 3], indices);
    }

    [Fact]
    public void More_vertices_than_short_indices_can_count_are_refused()
    {
        // 16384 boxes of four corners make 65536 vertices, whose highest index 65535 just fits.
        // One more box goes past it.
        var geoms = Enumerable.Repeat(Box(0f, 0f, 1f, 1f, s_Red), 65536 / 4).ToList();
        Assert.Equal(ushort.MaxValue, ShortIndices().Max());

        geoms.Add(geoms[0]);
        Assert.Throws<ArgumentException>(ShortIndices);

        List<ushort> ShortIndices()
        {
            FillVertexChannels(geoms, 1f, false, out _, out List<ushort> indices, out _, out _, out _, false);
            return indices;
        }
    }

    [Theory]
    [InlineData(1f, "FF0000FF 60, 0000FFFF 100")]
    [InlineData(0.2f, "FF0000FF 60, CC0033FF 40, 0000FF33 60")]
    public void Flattening_leaves_no_overlap(float alpha, string expected)
    {
        List<Geometry> geoms =
            [Box(1f, 1f, 2f, 2f, Rgba.White), Box(0f, 0f, 10f, 10f, s_Red), Box(0f, 0f, 10f, 10f, s_Blue with { A = alpha })];
        geoms[2].SceneTransform = Matrix2D.Translate(new Vector2(6f, 0f));

        // Blue lies at 6 to 16 and covers 40 of red's 100, and the white box vanishes beneath red.
        // A translucent blue turns the overlap into a piece of its own with the opaque mix, 0.8
        // red and 0.2 blue, and keeps its alpha over the other 60.
        FlattenGeometry(geoms);

        Assert.Equal(
            expected, string.Join(", ", geoms.Select(geom => $"{geom.Color.ToHex()} {geom.PolygonList?.Sum(CalcAreaForTinyPolygons):F0}")));
        Assert.Equal(16f, geoms[^1].Vertices.Max(vertex => geoms[^1].SceneTransform.MultiplyPoint(vertex).X), 0.001f);
    }

    [Fact]
    public void Hidden_geometry_covers_nothing_when_flattened()
    {
        List<Geometry> geoms = [Box(0f, 0f, 2f, 2f, s_Red), Box(0f, 0f, 4f, 4f, s_Blue)];
        geoms[1].UsageFlags = GeometryUsageFlags.Bounds;

        FlattenGeometry(geoms);

        // The hidden box would cover red completely if it counted. It survives as well, but moves
        // to the front of the list.
        Assert.Equal([s_Blue, s_Red], geoms.Select(geom => geom.Color));
    }

    [Fact]
    public void Tiny_outlines_and_translucent_geometry_go_and_tiny_holes_stay()
    {
        List<Geometry> geoms =
            [Box(0f, 0f, 2f, 2f, s_Red), Box(1f, 1f, 0.5f, 0.5f, s_Blue), Box(5f, 5f, 2f, 2f, s_Red with { A = 0.999f })];
        FlattenGeometry(geoms);

        RemoveTransparentGeometry(geoms);
        RemoveTinyPolygons(geoms, 1f, out var before, out var after);

        // Outline and hole remain. The hole's 0.25 is below the limit too, but dropping it would
        // fill red in again, whereas the blue piece of that size goes.
        Assert.Equal(2, Assert.Single(geoms).PolygonList?.Count);
        // Before is 3.75 of red and 0.25 of blue, after the translucent box has already gone.
        Assert.Equal((4d, 3.75d), (Math.Round(before, 3), Math.Round(after, 3)));
    }

    [Fact]
    public void Slicing_cuts_at_the_offset_and_keeps_area_and_colours()
    {
        var mesh = new TriangleMesh { Name = "Stem" };
        FillMesh(mesh, [Box(0f, 0f, 1f, 10f, s_Red), Box(1f, 0f, 2f, 10f, s_Blue)], 1f);

        // Cuts fall at -3 + 4k, which within the height of 10 means 1, 5 and 9. The strips at both
        // ends are therefore shorter.
        var sliced = Assert.IsType<TriangleMesh>(SliceMeshForBending(mesh, 4f, -3f));

        Assert.Equal("Stem", sliced.Name);
        Assert.Equal(
            [(0f, 1f), (1f, 5f), (5f, 9f), (9f, 10f)], Triangles(sliced).Select(triangle => (triangle.Low, triangle.High)).Distinct());
        Assert.Equal(
            [10f, 20f], Triangles(sliced).GroupBy(triangle => triangle.Color, (_, all) => all.Sum(triangle => MathF.Abs(triangle.Area))));
        Assert.Throws<ArgumentOutOfRangeException>(() => SliceMeshForBending(mesh, 0f, 0f));
    }

    /// <summary>
    /// The triangles run counter-clockwise when y points up, so a builder has to turn them unless a
    /// flip does so.
    /// </summary>
    private static Geometry Box(float x, float y, float width, float height, Rgba color) =>
        new([new(x, y), new(x + width, y), new(x + width, y + height), new(x, y + height)], [0, 1, 2, 0, 2, 3]) { Color = color };

    /// <summary>
    /// The first corner's colour stands for the triangle, which holds as long as boxes share no
    /// vertices.
    /// </summary>
    private static IEnumerable<(float Area, float Low, float High, Rgba32 Color)> Triangles(TriangleMesh mesh) =>
        from corners in mesh.Indices.ToArray().Chunk(3)
        let points = Array.ConvertAll(corners, index => mesh.Positions[index])
        select (Vector3.Cross(points[1] - points[0], points[2] - points[0]).Z / 2f,
            points.Min(p => p.Y), points.Max(p => p.Y), mesh.Colors[corners[0]]);
}
