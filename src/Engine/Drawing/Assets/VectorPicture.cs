namespace Engine;

/// <summary>Vector art for a user interface: triangles from (0, 0) with y down, and their paints listed beside the atlas.</summary>
public sealed class VectorPicture : Asset
{
    [Authored] private Corner[] m_Corners = [];
    [Authored] private ushort[] m_Indices = [];
    [Authored] private Texture? m_Atlas;
    [Authored] private Paint[] m_Paints = [];
    [Authored] private Vector2 m_Size;

    /// <summary>Makes a picture of nothing.</summary>
    public VectorPicture() { }

    /// <summary>Makes a picture from copies of its parts.</summary>
    public VectorPicture(
        IEnumerable<Corner> corners, IEnumerable<ushort> indices, Texture? atlas, IEnumerable<Paint> paints, Vector2 size)
    {
        m_Corners = [.. corners];
        m_Indices = [.. indices];
        m_Atlas = atlas;
        m_Paints = [.. paints];
        m_Size = size;
    }

    /// <summary>The corners of the triangles.</summary>
    public IReadOnlyList<Corner> Corners => m_Corners;

    /// <summary>Three corners for each triangle.</summary>
    public IReadOnlyList<ushort> Indices => m_Indices;

    /// <summary>The texels of the paints, if not all is flat colour.</summary>
    public Texture? Atlas => m_Atlas.OrNull();

    /// <summary>The paints that the corners name; the first is plain white.</summary>
    public IReadOnlyList<Paint> Paints => m_Paints;

    /// <summary>How far the triangles reach.</summary>
    public Vector2 Size => m_Size;

    /// <summary>A corner of a triangle, with its colour, its place in a paint, and which paint that is.</summary>
    public readonly record struct Corner(Vector3 Position, Rgba32 Tint, Vector2 Uv, uint SettingIndex);

    /// <summary>A gradient or picture in the atlas.</summary>
    /// <param name="GradientType">0 for a linear gradient or a picture, 1 for a radial gradient.</param>
    /// <param name="AddressMode">What shows beyond its ends: 0 starts over, 1 goes on with the edge, 2 runs back and forth.</param>
    /// <param name="RadialFocus">Where in the unit circle a radial gradient starts.</param>
    /// <param name="Location">Its texels.</param>
    public readonly record struct Paint(int GradientType, int AddressMode, Vector2 RadialFocus, PixelArea Location);
}
