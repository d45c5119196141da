using BenchmarkDotNet.Attributes;
using VantoCore.Depth;
using VantoTouch;

namespace Nestwick.Benchmarks;

/// <summary>What picking up a toy costs among 300 others, each with a touch area that follows its rank.</summary>
public class DepthBenchmarks
{
    private HeadlessHost m_Host = null!;
    private Layer m_Floor = null!;
    private Layer m_Hand = null!;

    [GlobalSetup]
    public void SetUp()
    {
        m_Host = new();
        var root = new SceneObject("layers").Add<Layer>();
        (m_Floor, m_Hand) = (new SceneObject("floor", root.Transform).Add<Layer>(), new SceneObject("hand", root.Transform).Add<Layer>());
        for (var i = 0; i <= 300; i++)
        {
            var toy = new SceneObject("toy", m_Floor.Transform);
            toy.Add<Layer>();
            toy.Add<TouchArea>();
            toy.Add<LayerRankedTouchPriority>();
            _ = new SceneObject("picture", toy.Transform);
        }

        m_Host.Press(Vector2.One).Hold(1);
    }

    [GlobalCleanup]
    public void CleanUp() => m_Host.Dispose();

    [Benchmark]
    public void BackmostToyToTheFront() => m_Floor.Add(m_Floor.ChildList[0]);

    /// <summary>Includes the frame in which the dispatcher sorts its observers again.</summary>
    [Benchmark]
    public void BackmostToyToAnotherLayerAndBack()
    {
        var toy = m_Floor.ChildList[0];
        m_Hand.Add(toy);
        m_Floor.Add(toy);
        m_Host.Step();
    }

    [Benchmark]
    public void FrameWithAFingerThatNobodyWants() => m_Host.Step();
}
