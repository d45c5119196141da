using VantoPlayset.Pieces;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>A heap of earth with a hole that somebody can look out of.</summary>
internal sealed class Molehill : Fixture
{
    protected override void Make()
    {
        var hole = Seat(0, out _).With<LockAttachedLegs>(it => it.m_HideLegsToo = true);
        Root.Holding(Shadow(), Picture(Art["inside"]), Studio.Places.Stand(Layout.Places[0], hole), Picture(Art["front"]));
        AnswerTouch("SandDrop", gives: false, NamedEffects.Grain.In(Palette.Cocoa) with { Area = new(2.4f, 0.2f) });
    }
}
