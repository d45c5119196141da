using BenchmarkDotNet.Attributes;
using VantoVectorGraphics;

namespace Nestwick.Benchmarks;

/// <summary>The way from a vector scene to triangles, which the studio goes for every drawing.</summary>
public class TessellationBenchmarks
{
    private readonly Scene m_Scene = new();
    private readonly VectorUtils.TessellationOptions m_Options = new()
    {
        StepDistance = float.MaxValue,
        MaxCordDeviation = 0.2f,
        MaxTanAngleDeviation = 0.3f,
        SamplingStepSize = 0.01f,
    };

    [Params(false, true)]
    public bool Stroked { get; set; }

    [GlobalSetup]
    public void SetUp() => m_Scene.Root = new() { Shapes = [.. Enumerable.Range(0, 100).Select(Disc)] };

    [Benchmark]
    public int HundredDiscs() => VectorUtils.TessellateScene(m_Scene, m_Options).Sum(geometry => geometry.Indices.Length);

    private Shape Disc(int place)
    {
        var disc = new Shape { Fill = new SolidFill(), PathProps = new() { Stroke = Stroked ? new() { HalfThickness = 2f } : null } };
        VectorUtils.MakeCircleShape(disc, new(place), 40f);
        return disc;
    }
}
