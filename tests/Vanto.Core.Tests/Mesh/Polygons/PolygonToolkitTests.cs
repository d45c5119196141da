/*
 * Checks polygon operations in fixed-point integers and the mesh tools built upon them. At and
 * Square turn scene units into integer points at 65536 to the unit, and AreaOf and AreaIn bring
 * results back as areas in scene units, so the expected values can be worked out on squares. The
 * first half covers joining, cutting, offsetting, hit tests and triangulation; the second half
 * covers meshes made of Tile quads that are joined, split, combined and cut by colour.
 */
using Clipper2Lib;
using VantoPolygon;
using VantoPolygon.Meshes;
using static VantoPolygon.VantoClipper;

namespace Tests.Shapes;

public sealed class PolygonToolkitTests : GameTest
{
    private static readonly Rgba32 s_Red = new(255, 0, 0), s_Blue = new(0, 0, 255);

    /// <summary>
    /// Halves go to the even neighbour: 2.5 becomes 2 and 3.5 becomes 4, with the same for
    /// negatives.
    /// </summary>
    [Fact]
    public void Fixed_point_rounds_halves_to_even() =>
        Assert.Equal([2, 4, -2, -4], new[] { 2.5f, 3.5f, -2.5f, -3.5f }.Select(units => ToFixedPoint(units / 65536f)));

    [Fact]
    public void Only_shared_area_connects_or_is_removed()
    {
        Paths64 square = [Square(0, 0, 10)], removed = [Square(0, 0, 1)];

        // Squares that share just an edge don't connect, and the output is then empty.
        Assert.False(UnionIfConnected(square, Square(10, 0, 10), out var apart) || apart.Count > 0);
        Assert.Null(Remove(square, Square(10, 0, 10), removed));
        Assert.True(UnionIfConnected(square, Square(5, 5, 10), out var joined));
        // The overlap is 5 by 5, so the union is 200 - 25. The removed list ends at exactly 25,
        // which shows that its earlier contents were cleared.
        Assert.Equal((175, 75, 25), (AreaOf(joined), AreaOf(Remove(square, Square(5, 5, 10), removed)), removed.Sum(SceneArea)));
    }

    [Theory]
    [InlineData(10f)]
    [InlineData(-10f)]
    public void An_inset_is_the_band_inside_the_outline(float width) =>
        Assert.Equal(100 * 100 - 80 * 80, AreaOf(Inset([Square(0, 0, 100)], ToFixedPoint(width))));

    [Fact]
    public void An_offset_takes_a_polygon_as_an_open_line_unless_told_otherwise()
    {
        // As an open line the square has three edges of 10, widened to 2, which make 60. Two round
        // ends add pi and two outer corners pi / 2, and the unit squares counted twice at the
        // inner corners take off 2.
        Assert.Equal(3 * 20 + 1.5 * Math.PI - 2, AreaOf(Offset(Square(0, 0, 10), ToFixedPoint(1f))), 0.3);
        // A closed polygon with mitred corners just grows by one on all sides.
        Assert.Equal(12 * 12, AreaOf(Offset(Square(0, 0, 10), ToFixedPoint(1f), JoinType.Miter, EndType.Polygon)));
    }

    [Fact]
    public void Simplifying_parts_a_ring_where_it_touches_itself() =>
        Assert.Equal([4, 4], Simplify(Clipper.MakePath([0, 0, 5, 0, 5, 5, 9, 5, 9, 9, 5, 9, 5, 5, 0, 5])).Select(ring => ring.Count));

    [Theory]
    [InlineData(0f, true)]
    [InlineData(1f, true)]
    [InlineData(2f, false)]
    [InlineData(11f, false)]
    public void An_outline_belongs_to_its_polygon_and_a_holes_outline_to_the_hole(float x, bool inside) =>
        Assert.Equal(inside, IsInside(At(x, 5), Square(0, 0, 10), [Square(2, 2, 6)]));

    [Fact]
    public void A_segment_hits_the_nearest_edge()
    {
        Path64 near = Square(20, 0, 10), far = Square(0, 0, 10);

        // The segment runs from right to left and crosses both squares. The far one comes first in
        // the list, so distance must decide, and the hit is on the right edge between corners 1
        // and 2.
        var hit = IntersectSegment(At(40, 5), At(-24, 5), [far, near]);

        Assert.Equal((near, At(30, 5), 1, 2), (hit?.Polygon, hit?.Intersection, hit?.PolygonIndex0, hit?.PolygonIndex1));
        Assert.Null(IntersectSegment(At(40, 5), At(31, 5), near));
    }

    [Theory]
    [InlineData(new[] { 0, 0, 10, 0, 10, 10, 0, 10 }, new[] { 3, 2, 1, 1, 0, 3 })]
    [InlineData(new[] { 0, 0, 10, 10, 10, 0, 0, 10 }, new[] { 3, 2, 1 })]
    [InlineData(new[] { 0, 0, 10, 10 }, new int[0])]
    public void Ears_are_clipped_in_a_fixed_order(int[] points, int[] indices) =>
        Assert.Equal(indices, LegacyTriangulator.Triangulate(Clipper.MakePath(points)));

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Both_triangulators_spare_holes_and_fill_islands_clockwise(bool legacy)
    {
        if (legacy) Triangulator.PushTriangulator(new LegacyTriangulator());

        var mesh = Triangulator.CreateMesh([Square(0, 0, 20), Square(2, 2, 6), Square(11, 3, 7), Square(4, 4, 2)]);
        // Called in both cases: without a push it leaves the default triangulator in place, which
        // the last assertion checks.
        Triangulator.PopTriangulator();

        // The outer 400 loses holes of 36 and 49 and regains the island of 4 that lies in the
        // first hole.
        Assert.Equal(400 - 36 - 49 + 4, AreaIn(mesh, Rgba32.White), 0.01);
        Assert.IsType<LibTessTriangulator>(Triangulator.Current);
    }

    [Fact]
    public void A_mesh_becomes_its_outline_in_another_objects_space()
    {
        Transform toy = new SceneObject("Toy").Transform, shelf = new SceneObject("Shelf").Transform;
        (toy.LocalScale, shelf.LocalXY) = (new(2f), new(5f, 0f));

        var outline = CreatePolygon(Tile(0, 10, s_Red), toy, shelf);

        // The toy's scale makes the tile 20 wide, and seen from the shelf it starts at -5.
        // Comparing sets ignores which corner the outline begins with.
        Assert.Equal([.. Square(-5, 0, 20)], outline?.ToHashSet());
    }

    [Fact]
    public void Splitting_sorts_triangles_by_their_first_corners_colour()
    {
        var mesh = ColoredMeshUtil.Join([Tile(0, 10, s_Red), null, Tile(20, 10, s_Blue)], "M") ?? new();
        // Adds a triangle across both tiles whose first corner is red. It goes to the red part and
        // takes a blue tile's vertex along, hence 5 vertices and 9 indices.
        mesh.SetIndices([.. mesh.Indices, 3, 4, 0]);

        var parts = ColoredMeshUtil.Split(mesh);

        Assert.Equal([("M-FF0000FF", 5, 9), ("M-0000FFFF", 4, 6)], parts.Select(p => (p.Name, p.VertexCount, p.Indices.Length)));
        // A mesh of one colour is returned itself, not copied.
        Assert.Same(parts[0], Assert.Single(ColoredMeshUtil.Split(parts[0])));
    }

    [Fact]
    public void Later_meshes_hide_earlier_ones_and_equal_colours_flow_together()
    {
        Affine[] places = [Affine.Identity with { Origin = new(-2f, 0f, 0f) }];

        // The place moves the first tile to -2 to 8, and meshes without one stay put. Blue hides
        // it from 5 on, and what is left merges into the last red tile at -5 to 5. Two plain
        // rectangles remain, hence 12 indices.
        var flat = ColoredMeshUtil.CombineColoredMeshes([Tile(0, 10, s_Red), Tile(5, 10, s_Blue), Tile(-5, 10, s_Red)], places);

        Assert.Equal((100, 100, 12, s_Blue), (AreaIn(flat, s_Red), AreaIn(flat, s_Blue), flat?.Indices.Length, flat?.Colors[0]));
    }

    [Fact]
    public void Cutting_and_stencilling_keep_opposite_parts_in_their_colours()
    {
        var flag = ColoredMeshUtil.Join([Tile(0, 10, s_Red), Tile(10, 10, s_Blue)], "Flag");
        var tool = Tile(8, 6, default);

        var cut = ColoredMeshUtil.RemoveMesh(flag, tool);
        var kept = StencilledMeshUtil.CreateStencilledMesh(flag, tool);

        // The tool covers x from 8 to 14 and is 6 high, so it takes 2 * 6 from red and 4 * 6 from
        // blue. Stencilling keeps just those parts.
        Assert.Equal((88, 76, "Mesh"), (AreaIn(cut, s_Red), AreaIn(cut, s_Blue), cut?.Name));
        Assert.Equal((12, 24, "Flag-Quad"), (AreaIn(kept, s_Red), AreaIn(kept, s_Blue), kept?.Name));
        // A stencil that misses gives a mesh without triangles, not null.
        Assert.Equal(0, StencilledMeshUtil.CreateStencilledMesh(flag, Tile(50, 1, default))?.Indices.Length);
        Assert.Same(flag, ColoredMeshUtil.RemoveMesh(flag, null));
    }

    private static Point64 At(float x, float y) => ToIntPoint(new(x, y, 0f));

    private static Path64 Square(float x, float y, float side) => [At(x, y), At(x + side, y), At(x + side, y + side), At(x, y + side)];

    private static TriangleMesh Tile(float x, float side, Rgba32 color) => TriangleMesh.Quad(new(x, 0f, side, side), color);

    private static double AreaOf(PolyTree64? tree) => ToPolygonList(tree).Sum(SceneArea);

    // Clockwise triangles count as positive.
    private static double AreaIn(TriangleMesh? mesh, Rgba32 color) => mesh is null ? 0 : mesh.Indices.ToArray().Chunk(3)
        .Where(corners => (mesh.Colors.IsEmpty ? Rgba32.White : mesh.Colors[corners[0]]) == color)
        .Sum(corners => -SceneArea(ToPolygon(corners.Select(corner => mesh.Positions[corner]))));
}
