using Nestwick.Rigs.Behaviours;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio;

/// <summary>The drink in a full cup, drawn by itself so that it can rise.</summary>
internal sealed class Drink : Extra
{
    public override bool IsFor(PieceKind kind) => kind.Fits.Contains(Fit.Cup) && kind.IsFood;

    public override void AddTo(PieceTemplate piece)
    {
        var cup = piece.Kind.Drawing;
        piece.Trunk.Sketch.Showing(cup.Without("drink")).Holding(Picture(cup["drink"]).As(out var drink));
        piece.Sketch.With<FillingCup>(it => it.m_FillTransform = drink.Transform);
    }
}
