using Clipper2Lib;

namespace VantoVectorGraphics;

public static partial class VectorUtils
{
    /// <summary>What a geometry counts for.</summary>
    [Flags]
    public enum GeometryUsageFlags
    {
        /// <summary>Nothing.</summary>
        None = 0,

        /// <summary>It is drawn.</summary>
        Mesh = 2,

        /// <summary>It belongs to the drawing's extent.</summary>
        Bounds = 4,

        /// <summary>Everything.</summary>
        All = -1,
    }

    /// <summary>The way a triangle's corners run, seen with y up.</summary>
    public enum WindingDir
    {
        /// <summary>Clockwise.</summary>
        CW,

        /// <summary>Counter-clockwise.</summary>
        CCW,
    }

    /// <summary>Turns around every triangle that runs the other way.</summary>
    public static void AdjustWinding(Vector2[] vertices, int[] indices, WindingDir dir)
    {
        for (var i = 0; i + 2 < indices.Length; i += 3)
        {
            var turn = Cross(vertices[indices[i + 1]] - vertices[indices[i]], vertices[indices[i + 2]] - vertices[indices[i]]);
            if (dir == WindingDir.CCW ? turn < 0f : turn > 0f) (indices[i], indices[i + 1]) = (indices[i + 1], indices[i]);
        }
    }

    /// <summary>One painted area of a drawing. It is kept as polygons; its triangles are made when they are first read.</summary>
    public sealed class Geometry()
    {
        private (Vector2[] Vertices, int[] Indices)? m_Triangles;
        private Rect m_UnclippedBounds;

        /// <summary>Makes the area that some triangles cover an odd number of times.</summary>
        public Geometry(Vector2[]? vertices, int[]? indices) : this()
        {
            if (vertices is null || indices is null) return;
            PolygonList = VectorClip.BuildTriangleClipPaths(vertices, indices, Matrix2D.identity);
        }

        /// <summary>The texture coordinates of the vertices, once a fill needs them.</summary>
        public Vector2[]? UVs { get; set; }

        /// <summary>The colour, or the tint of a gradient or texture.</summary>
        public Rgba Color { get; set; }

        /// <summary>The paint that the area came from.</summary>
        public IFill? Fill { get; set; }

        /// <summary>Maps the area to the space of its gradient or texture.</summary>
        public Matrix2D FillTransform { get; set; }

        /// <summary>The row of the paint's settings in an atlas; 0 is plain colour.</summary>
        public int SettingIndex { get; set; }

        /// <summary>What the area counts for.</summary>
        public GeometryUsageFlags UsageFlags { get; set; } = GeometryUsageFlags.All;

        /// <summary>The area itself, at <see cref="VectorClip.k_ClipperScale"/>.</summary>
        public Paths64? PolygonList
        {
            get;
            set
            {
                field = value;
                ResetCachedFields();
            }
        }

        /// <summary>Places the area in the scene.</summary>
        public Matrix2D SceneTransform { get; set => (field, m_UnclippedBounds) = (value, default); } = Matrix2D.identity;

        /// <summary>The corners of the triangles, before the scene transform.</summary>
        public Vector2[] Vertices => (m_Triangles ??= Triangulate()).Vertices;

        /// <summary>Three corners for each triangle, counter-clockwise with y up.</summary>
        public int[] Indices => (m_Triangles ??= Triangulate()).Indices;

        /// <summary>The rectangle around the vertices, before the scene transform.</summary>
        public Rect UnclippedBounds => m_UnclippedBounds != default ? m_UnclippedBounds : m_UnclippedBounds = Bounds(Vertices);

        /// <summary>Whether there is a list of polygons, even an empty one.</summary>
        public bool IsValid => PolygonList is not null;

        /// <summary>Whether the area is drawn.</summary>
        public bool IsVisibleMesh => UsageFlags.HasFlag(GeometryUsageFlags.Mesh);

        /// <summary>Whether the area belongs to the drawing's extent.</summary>
        public bool IsUsedForBounds => UsageFlags.HasFlag(GeometryUsageFlags.Bounds);

        /// <summary>Forgets triangles and bounds, after the polygons were changed in place.</summary>
        public void ResetCachedFields() => (m_Triangles, m_UnclippedBounds) = (null, default);

        private (Vector2[] Vertices, int[] Indices) Triangulate()
        {
            List<Vector2> vertices = [];
            List<int> indices = [];
            var nextIndex = 0;
            VectorClip.BuildGeometryFromClipPaths(PolygonList ?? [], Matrix2D.identity, vertices, indices, ref nextIndex);
            return ([.. vertices], [.. indices]);
        }
    }
}
