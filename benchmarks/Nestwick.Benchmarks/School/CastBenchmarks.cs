using BenchmarkDotNet.Attributes;
using Nestwick.Desktop;
using Nestwick.Studio;
using VantoPlayset.Flooring;
using VantoPlayset.Looking;
using VantoPlayset.Pieces;
using VantoPlayset.Stagings;

namespace Nestwick.Benchmarks;

/// <summary>One whole frame of the real school while its cast breathes, blinks and looks, without drawing.</summary>
public class CastBenchmarks
{
    private HeadlessHost m_Host = null!;

    /// <summary>Whether all 27 are in view; otherwise they are at home, and the view is on the playground, where most are.</summary>
    [Params(false, true)]
    public bool AllInView { get; set; }

    /// <summary>Whether there is something to look at.</summary>
    [Params(false, true)]
    public bool Looking { get; set; }

    [GlobalSetup]
    public void SetUp()
    {
        m_Host = new();
        var start = StartUp.Begin($"{ShellChapter.ContentName}/Main");
        m_Host.StepUntil(() => start.Scene is not null && PieceManager.Instance is { ActivePieces.Count: > 0 });
        var (stagings, floor) = (World.FindFirst<StagingController>()!, World.FindFirst<FloorSegment>()!.Socket!);
        stagings.CancelPan();
        stagings.ParallaxProjector!.ParallaxPosition = new(SchoolLayout.Read().MiddleOf("playground"), 0f);
        m_Host.Step();

        var manager = PieceManager.Instance!;
        foreach (var (index, kind) in PieceKinds.All.Where(kind => kind.IsCast && AllInView).Index())
        {
            var piece = manager.GetPiece(kind.Key) ?? manager.ActivePieces.First(piece => piece.SKU == kind.Key);
            piece.Socketable!.Socket?.Detach(piece);
            piece.Moveable!.Position = new(0.5f * index - 6.5f, 2f);
            PieceAttacherUtil.AttachPiece(floor, piece);
        }

        if (Looking) new SceneObject("Bait", floor.Transform) { Transform = { XY = new(0f, 7f) } }.Add<GrabbedLookTarget>().Activate();
        m_Host.Step(1200);
    }

    [GlobalCleanup]
    public void CleanUp() => m_Host.Dispose();

    [Benchmark]
    public void Frame() => m_Host.Step();
}
