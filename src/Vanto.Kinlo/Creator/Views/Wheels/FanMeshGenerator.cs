namespace VantoKinlo.Creator.Views.Controls;

/// <summary>Gives the mesh holder on its object a fan of triangles about the centre, once.</summary>
public abstract class FanMeshGenerator : Component
{
    [Authored] internal int m_Resolution = 360;

    private TriangleMesh? m_Mesh;

    /// <summary>The angle of one of so many equal shares of a circle.</summary>
    public static float GetTheta(int count) => 360f / count;

    private protected static TriangleMesh Fan(int resolution, Func<int, Vector2> rimPoint)
    {
        var positions = new Vector3[resolution + 1];
        var indices = new int[resolution * 3];
        for (var k = 0; k < resolution; k++)
        {
            positions[k + 1] = rimPoint(k).WithZ(0f);
            indices[k * 3 + 1] = (k + 1) % resolution + 1;
            indices[k * 3 + 2] = k + 1;
        }

        return new(positions, indices);
    }

    private protected abstract TriangleMesh Build();

    protected override void OnFirstFrame() => this.Get<MeshHolder>()?.Mesh = m_Mesh = Build();

    protected override void OnDestroyed() => m_Mesh.Destroy();
}
