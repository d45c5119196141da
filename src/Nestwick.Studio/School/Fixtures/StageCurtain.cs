using Nestwick.Spots;
using VantoPlayset.Bezier;
using VantoPlayset.Pieces;
using VantoPlayset.Rigs;
using VantoPlayset.Sockets;
using VantoPlayset.Spots.Common;
using VantoPlayset.Toggles;
using VantoSignalFlow;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The stage: each time its curtain has been shut it shows another set, and another instrument in the first place.</summary>
internal sealed class StageCurtain : Fixture
{
    private const int Folds = 5;

    /// <summary>How far the innermost fold of a wing moves. The curtain starts open.</summary>
    private const float Travel = 300f;

    /// <summary>The sets are a little lower than drawn, or the castle's flag would show above the rail.</summary>
    private const float SetHeight = 0.92f;

    /// <summary>From this height on the arch and its bunting hide whatever is put on a player.</summary>
    private const float ArchHeight = 325f;

    private static readonly string[] s_Sets = ["Forest", "Sea", "Castle"];
    private static readonly string[] s_Instruments = ["Bongos", "Xylophone", "Drum"];

    /// <summary>The scenery.</summary>
    public Toggle Sets { get; private set; } = null!;

    protected override void Make()
    {
        // The instrument in the middle has the first place, so that it stands behind what the players hold.
        Socket? middle = null;
        var places = Layout.Places.Select((place, index) =>
        {
            var seat = Seat(index, out var socket).BehindPanel(School);
            if (index == 0) middle = socket;
            return Studio.Places.Stand(place, seat);
        }).ToList();
        var props = Props(middle!, out var stand, out var next);

        Root.Holding(props, Rigging.Looks("Sets", out var sets, [.. s_Sets.Select(name => Set(name, stand, next))]))
            .Holding(places)
            .Holding(
                Wing("left", -1f, out var left),
                Wing("right", 1f, out var right),
                Picture(Art["rail"]),
                Layered("Arch").At(Pixels(0f, -ArchHeight))
                    .With<BoxShape>(box => (box.Offset, box.Size) = (Pixels(0f, -200f), Pixels(820f, -400f)))
                    .With<SocketBlocker>(blocker => blocker.m_AllowsEating = true),
                (NamedEffects.Sparkle with { Count = 24, Area = new(6f, 3f) }).Make(out var sparkle).At(Pixels(0f, -220f)))
            .With<DualSlidingPanelDriver>(it => (it.m_SlidingPanelA, it.m_SlidingPanelB) = (left, right))

            // Both slide and knock in the same frame, and would be heard as one that is twice as loud.
            .Then(_ => (left.m_SwipeAudio, left.m_ImpactAudio) = (null, null));
        var fanfare = School.Sound("Fanfare");
        Root.Holding(Studio.Places.Kinds("Spare props", s_Instruments, out var all)
            .With(out ListPieceSpawner spares, it => it.m_SKUList = all));
        Root.With<StageDriver>(it =>
        {
            (it.m_PropSocket, it.m_Props) = (middle, spares);
            it.m_SlidingPanel = right;
            it.m_Toggle = sets;
            it.m_RevealAudio = fanfare;
            it.m_Particles = sparkle;
        });
        Sets = sets;
    }

    // Whichever of the instruments stands there gives way to the next that is at home; anything else stays.
    private Sketch Props(Socket place, out SocketProvider stand, out MappedSKUProvider next)
    {
        var props = Thing("Props")
            .Holding(s_Instruments.Select(Successors))
            .With(out PieceSKUMap map)
            .With(out SKUMapProvider maps, it => it.m_SKUMap = map)
            .With(out SocketProvider socket, it => it.m_Socket = place)
            .With(out SocketContentSKUProvider present, it => it.m_SocketProvider = socket)
            .With(out next, it => (it.m_SKUProvider, it.m_SKUMapProvider) = (present, maps));
        stand = socket;
        return props;
    }

    private static Sketch Successors(string instrument, int index) =>
        Studio.Places.Kinds(instrument, [.. s_Instruments[(index + 1)..], .. s_Instruments[..index]], out var others)
            .With<PieceSKUMapping>(it =>
            {
                it.m_InputSKU = PieceKinds.Get(instrument).Key;
                it.m_HasMultipleOutput = true;
                it.m_OutputList = others;
            });

    // The signal comes last, or those who listen would not be awake yet.
    private static Sketch Set(string name, SocketProvider stand, MappedSKUProvider next) =>
        Picture(DrawingDesk.Art.Get($"fixtures/Scenery{name}")).At(Pixels(0f, -46f)).Scaled(1f, SetHeight)
            .With(out InventoryPieceRetriever fetch, it => it.m_SKUProvider = next)
            .With(out SocketContentSwapper swap, it =>
            {
                it.m_SignalProvider = fetch;
                it.m_SocketProvider = stand;
                it.m_ContentProvider = fetch;
            })
            .With(out SocketablePieceProvider old, it => it.m_SocketableObjectProvider = swap)
            .With<InventoryPieceStasher>(it => (it.m_SignalProvider, it.m_PieceProvider) = (swap, old))
            .With<SignalOnEnable>(shown => fetch.m_SignalProvider = shown);

    // The fold at the wall stays and the innermost slides. Those between keep their shares of a straight curve, which is not drawn.
    private Sketch Wing(string side, float outwards, out SlidingPanel panel)
    {
        var (outer, inner) = (Art[$"{side}-1"], Art[$"{side}-{Folds}"]);
        var (shut, open) = (inner.Origin.X, inner.Origin.X + Pixels(outwards * Travel, 0f).X);
        var folds = Enumerable.Range(1, Folds).Select(number => Picture(Art[$"{side}-{number}"])).ToList();
        folds[^1].Sliding(School, MathF.Min(shut, open), MathF.Max(shut, open), out panel);

        var (from, to) = (folds[0].Object.Transform, folds[^1].Object.Transform);
        var wing = Layered($"Wing {side}").Holding(folds)
            .With(out BezierRenderer line, it =>
            {
                it.StartPoint = from;
                it.StartControl = from;
                it.EndControl = to;
                it.EndPoint = to;
            })
            .With(out BezierDock dock, it => it.m_BezierRenderer = line)
            .Stepping(priority: -1, dock.UpdateDock);
        foreach (var (index, fold) in folds.Index())
        {
            // With its controls on its ends the curve eases in and out, which this parameter undoes.
            var share = index / (Folds - 1f);
            var parameter = 0.5f - MathF.Sin(MathF.Asin(1f - 2f * share) / 3f);
            fold.At(Maths.Lerp(outer.Origin.X, open, share), outer.Origin.Y).Covering(School, Art[fold.Object.Name].Bounds, panel);
            if (index is > 0 and < Folds - 1) fold.With<BezierAnchor>(it => (it.Dock, it.CurveProgress) = (dock, parameter));
        }
        return wing;
    }
}
