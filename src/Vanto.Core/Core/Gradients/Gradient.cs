namespace VantoUtils;

/// <summary>Gives its object a square of size 1 that runs from one colour to another.</summary>
[Requires(typeof(MeshHolder))]
public sealed class Gradient : Component
{
    /// <inheritdoc cref="GradientOrientation"/>
    [Authored] public GradientOrientation Orientation;

    /// <summary>The colour at the top or the left.</summary>
    [Authored] public Rgba From;

    /// <summary>The colour at the bottom or the right.</summary>
    [Authored] public Rgba To;

    private TriangleMesh? m_Mesh;

    protected override void OnAuthored()
    {
        Orientation = GradientOrientation.Vertical;
        From = Rgba.Black;
        To = Rgba.White;
    }

    protected override void OnFrame()
    {
        var mesh = m_Mesh ??= MakeMesh();
        ReadOnlySpan<Rgba32> colors = Orientation == GradientOrientation.Vertical ? [From, From, To, To] : [From, To, To, From];
        if (!colors.SequenceEqual(mesh.Colors)) mesh.SetColors(colors);
    }

    protected override void OnDestroyed() => m_Mesh.Destroy();

    private TriangleMesh MakeMesh()
    {
        ReadOnlySpan<Vector3> corners = [new(-0.5f, 0.5f, 0f), new(0.5f, 0.5f, 0f), new(0.5f, -0.5f, 0f), new(-0.5f, -0.5f, 0f)];
        var mesh = new TriangleMesh(corners, [0, 1, 2, 0, 2, 3]) { Name = "Gradient" };
        mesh.RecalculateNormals();
        return Object.GetOrAdd<MeshHolder>().Mesh = mesh;
    }
}
