namespace VantoKinlo.Creator.Views.Controls;

/// <summary>Makes one wedge of a disc.</summary>
public sealed class WheelWedgeMeshGenerator : FanMeshGenerator
{
    [Authored] internal int m_WedgesPerCircle = 20;
    [Authored] internal float m_Radius = 1f;

    /// <summary>The wedge.</summary>
    public static TriangleMesh GetMesh(int count, float radius, int resolution) =>
        Fan(resolution, k => Vector2.UnitX.Rotated(GetDegrees(k, resolution, count)) * radius);

    /// <summary>The angle of a point on the rim.</summary>
    public static float GetDegrees(int index, int resolution, int wedgesPerCircle) => index * GetTheta(wedgesPerCircle) / resolution;

    private protected override TriangleMesh Build() => GetMesh(m_WedgesPerCircle, m_Radius, m_Resolution);
}
