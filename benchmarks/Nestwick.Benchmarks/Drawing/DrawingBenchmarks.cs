using BenchmarkDotNet.Attributes;

namespace Nestwick.Benchmarks;

/// <summary>A drawn frame of 1280 x 720 with four samples, against a bare loop over the same triangles.</summary>
public class DrawingBenchmarks
{
    private HeadlessHost? m_Host;
    private BareLoop? m_Bare;

    /// <summary>Many small meshes show the cost of each draw, fewer large ones that of the triangles.</summary>
    [Params(300, 3000)]
    public int Meshes { get; set; }

    [GlobalSetup]
    public void SetUp()
    {
        m_Host = new() { DrawsEveryFrame = true };
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Transform.LocalZ = -10f;

        var renderers = new List<MeshRenderer>();
        for (var i = 0; i < Meshes; i++)
        {
            var item = new SceneObject("Disc");
            item.Transform.Position = new(Dice.Range(-8f, 8f), Dice.Range(-4.5f, 4.5f), Dice.Range(0f, 200f));
            renderers.Add(MeshRenderer.AddTo(item, Meshes > 1000 ? Disc(0.1f, 4) : Disc(0.5f, 200)));
        }

        // Both start from the driver state that a frame leaves: without one, the bare loop takes twice as long on software OpenGL.
        m_Host.Step();
        m_Bare = new(camera, renderers.OrderByDescending(renderer => renderer.Transform.Position.Z));
    }

    [GlobalCleanup]
    public void CleanUp() => m_Host?.Dispose();

    [Benchmark(Baseline = true)]
    public void Bare()
    {
        using var lease = GraphicsWindow.Use();
        Painter.Clear(Rgba.Black);
        m_Bare?.Draw();
        lease.Device.Finish();
    }

    [Benchmark]
    public void Frame()
    {
        using var lease = GraphicsWindow.Use();
        m_Host?.Step();
        lease.Device.Finish();
    }

    private static TriangleMesh Disc(float radius, int triangles)
    {
        var rim = Enumerable.Range(0, triangles).Select(i => (Vector2.UnitX * radius).Rotated(360f * i / triangles).WithZ(0f));
        var indices = Enumerable.Range(0, triangles).SelectMany(i => new[] { 0, 1 + i, 1 + (i + 1) % triangles });
        Rgba32 color = new Rgba(Dice.Value, Dice.Value, Dice.Value);
        return new([default, .. rim], [.. indices], [.. Enumerable.Repeat(color, triangles + 1)]);
    }
}
