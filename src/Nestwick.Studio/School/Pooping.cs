using VantoPlayset.Core;
using VantoPlayset.Flooring;
using VantoPlayset.Pieces;
using VantoPlayset.Pooping;
using VantoPlayset.Sockets;

namespace Nestwick.Studio;

/// <summary>Who eats on the toilet leaves a golden heap after every second meal, and a gem after a blueberry.</summary>
internal static class Pooping
{
    /// <summary>Makes its part of the panned content. The heap lands at once, and is found when the sitter is lifted.</summary>
    public static Sketch Make(Site school)
    {
        var toilet = school.Find<Fixtures.Toilet>();
        var (seat, place) = (toilet.Sitter, toilet.Layout.Places[0]);
        var sound = school.Sound("Whoopee");
        var poopers = PieceKinds.All.Where(kind => kind.IsCast).Select(kind => kind.Class).Concat(Roster.Members);
        var sketch = Thing("Pooping").At(toilet.Foot + SchoolParts.Pixels(place.X, place.Y)).Holding(
                Thing("Bowl").At(0f, -1f).With(out FloorSegment bowl, it => it.m_Socket = seat)
                    .Holding(Thing("Left end").At(-1.5f, 0f).With<Moveable>(), Thing("Right end").At(1.5f, 0f).With<Moveable>()),
                Thing("Poopers").With(out PieceSKUList list)
                    .Holding(poopers.Select(kind => Thing(kind.Name).With<SerializedPieceSKU>(it => it.m_SKU = PieceSKU.KeyOf(kind)))),
                Thing("Blueberry").With<PieceSKUMapping>(it =>
                    (it.m_InputSKU, it.m_OutputSKU) = (PieceSKU.KeyOf<Blueberry>(), PieceSKU.KeyOf<GemBlue>())))
            .With<PieceSKUMap>()
            .With(out Dropper dropper, it => it.m_Gravity = 0.015f)
            .With(out Floorer floorer, it => it.m_Floor = bowl)
            .With(out PoopDriver driver, it =>
            {
                (it.m_Socket, it.m_Audio) = (seat, sound);
                (it.m_Dropper, it.m_Floorer) = (dropper, floorer);
                (it.m_PoopingPieceList, it.m_PoopSKU) = (list, PieceSKU.KeyOf<PoopGold>());
                (it.m_Rarity, it.m_Delay) = (2, 1.2f);
                (it.m_Force, it.m_MaxAngle) = (0.6f, 10f);
            });
        school.Root.With<PoopingEatObserver>(observer => observer.m_PoopDriver = driver);
        return sketch;
    }
}
