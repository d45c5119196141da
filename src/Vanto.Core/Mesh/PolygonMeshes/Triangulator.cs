using Clipper2Lib;

namespace VantoPolygon.Meshes;

/// <summary>Makes meshes with whichever triangulator was pushed last, and joins meshes.</summary>
public static class Triangulator
{
    /// <summary>The name of a mesh that was made from polygons.</summary>
    internal const string MeshName = "polygon mesh";

    // One for each thread, so that meshes can be built side by side.
    [ThreadStatic] private static Stack<ITriangulator>? s_TriangulatorStack;

    /// <summary>The pushed triangulators, never empty: a <see cref="LibTessTriangulator"/> stands in.</summary>
    public static Stack<ITriangulator> TriangulatorStack =>
        s_TriangulatorStack is { Count: > 0 } stack ? stack : s_TriangulatorStack = new([new LibTessTriangulator()]);

    /// <summary>The triangulator in use.</summary>
    public static ITriangulator Current => TriangulatorStack.Peek();

    /// <summary>Uses another triangulator from now on.</summary>
    public static void PushTriangulator(ITriangulator triangulator) => TriangulatorStack.Push(triangulator);

    /// <summary>Goes back to the triangulator before.</summary>
    public static void PopTriangulator() => TriangulatorStack.Pop();

    /// <inheritdoc cref="ITriangulator.CreateMesh(Path64)"/>
    public static TriangleMesh CreateMesh(Path64 polygon) => Current.CreateMesh(polygon);

    /// <inheritdoc cref="ITriangulator.CreateMesh(Paths64)"/>
    public static TriangleMesh? CreateMesh(Paths64? polygons) => Current.CreateMesh(polygons);

    /// <inheritdoc cref="ITriangulator.CreateMesh(PolyTree64)"/>
    public static TriangleMesh? CreateMesh(PolyTree64 polyTree) => Current.CreateMesh(polyTree);

    /// <summary>One mesh with the triangles of all that are present, in order; null when none is.</summary>
    public static TriangleMesh? CombineMeshes(IEnumerable<TriangleMesh?> meshes)
    {
        MeshData? combined = null;
        foreach (var mesh in meshes)
        {
            if (!mesh.IsAlive()) continue;

            if (combined is null) combined = new(mesh);
            else combined.Append(new(mesh));
        }

        return combined?.CreateMesh("combined mesh");
    }
}
