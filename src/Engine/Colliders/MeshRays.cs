namespace Engine;

/// <summary>Asks the triangles of a mesh whether a ray meets them.</summary>
public static class MeshRays
{
    /// <summary>Widens each triangle by a hair, so that no ray slips through the seam between two.</summary>
    private const float Slack = 1e-5f;

    /// <summary>Whether a ray meets either face of a placed mesh within a distance.</summary>
    public static bool IsHitBy(this TriangleMesh mesh, in Affine placement, Ray ray, float distance)
    {
        var positions = mesh.Positions;
        var indices = mesh.Indices;
        for (var i = 0; i < indices.Length; i += 3)
        {
            var a = positions[indices[i]];
            var (first, second) = (placement.Vector(positions[indices[i + 1]] - a), placement.Vector(positions[indices[i + 2]] - a));
            if (Meets(ray.Origin - placement.Point(a), ray.Direction, first, second, distance)) return true;
        }

        return false;
    }

    private static bool Meets(Vector3 fromCorner, Vector3 direction, Vector3 first, Vector3 second, float distance)
    {
        var across = Vector3.Cross(direction, second);
        var volume = Vector3.Dot(first, across);
        if (volume == 0f) return false;

        var up = Vector3.Cross(fromCorner, first);
        var (u, v) = (Vector3.Dot(fromCorner, across) / volume, Vector3.Dot(direction, up) / volume);
        return u >= -Slack && v >= -Slack && u + v <= 1f + Slack && Vector3.Dot(second, up) / volume is >= 0f and var at && at <= distance;
    }
}
