namespace Nestwick.Paths;

/// <summary>The corners of a path in its own space, each with its distance and the normal of the stretch that it begins.</summary>
public sealed class PathData : Component
{
    [Authored] internal float[] m_Distances = [];
    [Authored] internal Vector2[] m_Normals = [];
    [Authored] internal Vector2[] m_Vertices = [];

    /// <summary>How far along the path each corner is.</summary>
    public float[] Distances => m_Distances;

    /// <summary>What points to the left of the way ahead at each corner.</summary>
    public Vector2[] Normals => m_Normals;

    /// <summary>The corners.</summary>
    public Vector2[] Vertices => m_Vertices;

    /// <summary>The length of the whole path.</summary>
    public float Length => m_Distances is [.., var last] ? last : 0f;

    /// <summary>Works the data out for two or more corners, when a path is authored.</summary>
    internal void Trace(params Vector2[] vertices)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(vertices.Length, 2);

        m_Vertices = vertices;
        m_Distances = new float[vertices.Length];
        m_Normals = new Vector2[vertices.Length];
        for (var i = 1; i < vertices.Length; i++)
        {
            var stretch = vertices[i] - vertices[i - 1];
            m_Distances[i] = m_Distances[i - 1] + stretch.Length();
            m_Normals[i - 1] = m_Normals[i] = new Vector2(-stretch.Y, stretch.X).Normalized();
        }
    }
}
