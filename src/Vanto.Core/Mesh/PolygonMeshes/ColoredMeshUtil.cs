using Clipper2Lib;

namespace VantoPolygon.Meshes;

/// <summary>Edits meshes of flat-coloured triangles as shapes. This is work for building content, too slow for a frame.</summary>
public static class ColoredMeshUtil
{
    private const string DefaultName = "Mesh";

    /// <summary>One mesh for each colour, or the mesh itself when it has at most one; a mixed triangle goes by its first corner.</summary>
    public static TriangleMesh[] Split(TriangleMesh mesh)
    {
        var source = new MeshData(mesh);
        if (source.Colors is not { } colors) return [mesh];

        var groups = Enumerable.Range(0, colors.Count).ToLookup(vertex => colors[vertex]);
        if (groups.Count == 1) return [mesh];

        var triangles = source.Triangles.Chunk(3).ToLookup(corners => colors[corners[0]]);
        return [.. groups.Select(group =>
        {
            var part = new MeshData(group.Count(), source);
            var indexInPart = group.ToDictionary(vertex => vertex, vertex => part.CopyVertex(source, vertex));
            foreach (var vertex in triangles[group.Key].SelectMany(corners => corners))
            {
                if (!indexInPart.ContainsKey(vertex)) indexInPart[vertex] = part.CopyVertex(source, vertex);
                part.Triangles.Add(indexInPart[vertex]);
            }

            return Painted(part.CreateMesh($"{mesh.Name}-{group.Key.ToHex()}"), group.Key);
        })];
    }

    /// <summary>One named mesh with the triangles of all, or null.</summary>
    public static TriangleMesh? Join(IEnumerable<TriangleMesh?> meshes, string name = DefaultName) => Named(Combine(meshes), name);

    /// <summary>One mesh with the triangles of all, or null.</summary>
    public static TriangleMesh? Combine(IEnumerable<TriangleMesh?> meshes) => Triangulator.CombineMeshes(meshes);

    /// <summary>Gives all of a mesh one colour.</summary>
    public static void SetMeshColor(TriangleMesh? mesh, Rgba32 color)
    {
        if (mesh.IsAlive()) mesh.SetColors([.. Enumerable.Repeat(color, mesh.VertexCount)]);
    }

    /// <summary>Flattens a stack of meshes, each hiding what the earlier ones drew, into one without overlaps.</summary>
    public static TriangleMesh? CombineColoredMeshes(
        IReadOnlyList<TriangleMesh>? coloredMeshes, IReadOnlyList<Affine>? matrices = null, string name = DefaultName)
    {
        if (coloredMeshes is null or []) return null;
        if (coloredMeshes is [var only] && matrices is null or []) return Named(only, name);

        List<ColoredPolygonList> areas = [];
        for (var i = 0; i < coloredMeshes.Count; i++)
        {
            var above = AreasOf(coloredMeshes[i], i < matrices?.Count ? matrices[i] : Affine.Identity);
            foreach (var area in above) CutOut(area.PolygonList, areas);
            areas.AddRange(above);
        }

        // Each colour keeps the place of its last area.
        var merged = Enumerable.Reverse(areas).GroupBy(area => area.Color32, area => area.PolygonList).Reverse();
        return Triangulated(merged.Select(lists => new ColoredPolygonList(lists.Aggregate(United), lists.Key)), name);

        static Paths64 United(Paths64 a, Paths64 b) => VantoClipper.ToPolygonList(VantoClipper.Union(a, b));
    }

    /// <summary>Cuts the outline of one mesh out of a coloured one.</summary>
    public static TriangleMesh? RemoveMesh(TriangleMesh? coloredMesh, TriangleMesh? meshToRemove, string name = DefaultName) =>
        RemoveMesh(coloredMesh, Affine.Identity, meshToRemove, Affine.Identity, name);

    /// <summary>Cuts one placed mesh out of a coloured one; without a cutter, that mesh itself comes back, renamed.</summary>
    public static TriangleMesh? RemoveMesh(
        TriangleMesh? coloredMesh, Affine coloredMeshMatrix, TriangleMesh? meshToRemove, Affine meshToRemoveMatrix,
        string name = DefaultName)
    {
        if (!coloredMesh.IsAlive() || !meshToRemove.IsAlive()) return Named(coloredMesh, name);

        var areas = AreasOf(coloredMesh, coloredMeshMatrix);
        CutOut(VantoClipper.CreatePolygons(meshToRemove, meshToRemoveMatrix), areas);
        return Triangulated(areas, name);
    }

    /// <summary>What each colour of a placed mesh covers.</summary>
    internal static List<ColoredPolygonList> AreasOf(TriangleMesh mesh, Affine matrix) =>
    [
        .. from part in Split(mesh)
           let color = part.VertexCount > 0 && part.Colors.Length == part.VertexCount ? part.Colors[0] : Rgba32.White
           select new ColoredPolygonList(VantoClipper.CreatePolygons(part, matrix) ?? [], color),
    ];

    /// <summary>One named mesh of coloured areas, or null when none of them gives a mesh.</summary>
    internal static TriangleMesh? Triangulated(IEnumerable<ColoredPolygonList> areas, string name) =>
        Join(areas.Select(area => Triangulator.CreateMesh(area.PolygonList) is { } mesh ? Painted(mesh, area.Color32) : null), name);

    private static void CutOut(Paths64? cutter, List<ColoredPolygonList> areas)
    {
        foreach (var area in areas) area.PolygonList = VantoClipper.ToPolygonList(VantoClipper.Remove(area.PolygonList, cutter));
    }

    private static TriangleMesh Painted(TriangleMesh mesh, Rgba32 color)
    {
        SetMeshColor(mesh, color);
        return mesh;
    }

    private static TriangleMesh? Named(TriangleMesh? mesh, string name)
    {
        mesh.OrNull()?.Name = name;
        return mesh;
    }

    /// <summary>An area of one colour.</summary>
    public sealed class ColoredPolygonList(Paths64 list, Rgba32 color32)
    {
        /// <summary>The area, in fixed point.</summary>
        public Paths64 PolygonList { get; set; } = list;

        /// <summary>Its colour.</summary>
        public Rgba32 Color32 { get; set; } = color32;
    }
}
