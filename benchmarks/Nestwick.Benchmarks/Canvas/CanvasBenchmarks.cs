using BenchmarkDotNet.Attributes;
using VantoUI;

namespace Nestwick.Benchmarks;

/// <summary>What a keypad of twelve labelled keys in four rows costs a frame, without the drawing.</summary>
public class CanvasBenchmarks
{
    private HeadlessHost m_Host = null!;
    private StackLayout m_Column = null!;

    [GlobalSetup]
    public void SetUp()
    {
        m_Host = new();
        var canvas = new SceneObject("Canvas").Author<Canvas>(canvas => canvas.DesignSize = new(1136f, 640f));
        m_Column = Child<StackLayout>(canvas);
        m_Column.Direction = LayoutAxis.Vertical;
        m_Column.Object.Add<ContentFitter>();
        for (var i = 0; i < 4; i++)
        {
            var row = Child<StackLayout>(m_Column);
            for (var j = 0; j < 3; j++)
            {
                var key = Child<EllipseGraphic>(row).Object.Add<StackLayout>();
                key.Padding = new(20f);
                Child<CanvasText>(key).Text = $"{3 * i + j}";
            }
        }
    }

    [GlobalCleanup]
    public void CleanUp() => m_Host.Dispose();

    [Benchmark]
    public void FrameAtRest() => m_Host.Step();

    [Benchmark]
    public void FrameWithNewLayout()
    {
        m_Column.Spacing = 10f - m_Column.Spacing;
        m_Host.Step();
    }

    private static T Child<T>(Component parent) where T : Component => new SceneObject(typeof(T).Name, parent.Transform).Add<T>();
}
