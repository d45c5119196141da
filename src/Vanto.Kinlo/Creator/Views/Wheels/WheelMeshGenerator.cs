using VantoEasing;

namespace VantoKinlo.Creator.Views.Controls;

/// <summary>Makes a disc with a notch at every detent.</summary>
public sealed class WheelMeshGenerator : FanMeshGenerator
{
    [Authored] internal int m_DetentCount = 3;
    [Authored] internal float m_RadiusMin = 0.95f;
    [Authored] internal float m_RadiusMax = 1f;
    [Authored] internal float m_DetentExtent = 3f;

    /// <summary>The disc.</summary>
    public static TriangleMesh GetMesh(int detentCount, float detentExtent, float radiusMin, float radiusMax, int resolution) =>
        Fan(resolution, k =>
        {
            var degrees = GetDegrees(k, resolution);
            return Vector2.UnitX.Rotated(degrees) * GetRadius(degrees, detentExtent, GetTheta(detentCount), radiusMin, radiusMax);
        });

    /// <summary>The radius at an angle, where detents lie theta apart and notches reach so many degrees to either side.</summary>
    public static float GetRadius(float degrees, float extent, float theta, float min, float max)
    {
        var detents = degrees / theta;
        var distance = MathF.Abs(detents - MathF.Round(detents)) * theta;
        return Sine.EaseIn(min, max, distance >= extent ? 1f : distance / extent);
    }

    /// <summary>The angle of a point on the rim.</summary>
    public static float GetDegrees(int index, int resolution) => index * 360f / resolution;

    private protected override TriangleMesh Build() => GetMesh(m_DetentCount, m_DetentExtent, m_RadiusMin, m_RadiusMax, m_Resolution);
}
