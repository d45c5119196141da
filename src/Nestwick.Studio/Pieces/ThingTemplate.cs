using VantoCore.Depth;
using VantoPlayset.Rigs;
using VantoTouch;

namespace Nestwick.Studio;

/// <summary>A piece that is not a character: one mesh, touched by its own triangles.</summary>
internal sealed class ThingTemplate : PieceTemplate
{
    public ThingTemplate(PieceWorkshop workshop, PieceKind kind) : base(workshop, kind, kind.Drawing.Bounds, MakeTrunk(kind))
    {
        Touchable<MeshTouchArea>(Trunk.Sketch, kind.Drawing.Bounds);
        Sketch.Holding(Trunk.Sketch.At(Foot).With<LayerRankedTouchPriority>());
        if (kind.IsFood) Sketch.Then(_ => (Piece.IsEdible, Piece.EdibleColors) = (true, CrumbColors(kind.Drawing)));

        if (Carries(kind))
        {
            Trunk.Sketch.With(out MoveableDock dock, it => Trunk.Driver.Dock = it);
            AddTop(new(0f, kind.Top), kind.IsSeat ? Hold.Seat : Hold.Foot, dock).With<ThingTopMark>();
        }
        else
        {
            AddBareTop();
        }
    }

    // A picture on the wall would snatch what is meant for the furniture below it.
    private static bool Carries(PieceKind kind) => kind.Top > 0f && !kind.Fits.Contains(Fit.Canvas);

    private static Trunk MakeTrunk(PieceKind kind) =>
        new(Thing("Body").With<Layer>().Showing(kind.Drawing), kind, Carries(kind) ? Feel.CarrierLean : Feel.Lean);

    // The two colours that fill most of what is eaten: of a full cup the drink, and never a wrapper.
    private static Rgba[] CrumbColors(Drawing food)
    {
        var mesh = (food.HasGroup("drink") ? food["drink"] : food.HasGroup("wrapper") ? food.Without("wrapper") : food).Mesh;
        var (corners, colors) = (mesh.Positions.ToArray(), mesh.Colors.ToArray());
        return [.. mesh.Indices.ToArray().Chunk(3)
            .GroupBy(triangle => colors[triangle[0]], triangle => AreaOf([.. triangle.Select(index => corners[index].XY())]))
            .OrderByDescending(fill => fill.Sum()).Take(2).Select(fill => (Rgba)fill.Key)];

        static float AreaOf(Vector2[] triangle) => MathF.Abs(Vector2.Cross(triangle[1] - triangle[0], triangle[2] - triangle[0]));
    }
}
