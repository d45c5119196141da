using VantoCore.Depth;
using VantoPlayset.Rigs;
using VantoPlayset.Sockets;
using VantoTouch;

namespace Nestwick.Studio;

// Everything that is not a character: one mesh, touched by its own triangles.
public sealed partial class PieceWorkshop
{
    private PieceTemplate Toy(PieceKind kind)
    {
        var (drawing, foot) = (kind.Drawing, FootOf(kind));
        var body = Thing("Body").At(foot).With<Layer>().Showing(drawing).With(out PartDriver driver);

        // A picture on the wall would snatch what is meant for the furniture below it.
        var (top, socket) = (default(Sketch), default(Socket));
        if (drawing.Length("top") is > 0f and var level && !kind.Fits.Contains(Fit.Canvas))
        {
            body.With<MoveableDock>(out var dock, it => driver.Dock = it);
            top = Carrier("Top", kind, Fit.Any, kind.IsSeat ? Hold.Seat : Hold.Foot, dock, out socket).At(foot.X, foot.Y + level);
        }

        var root = Root(kind, drawing.Bounds, socket, out var grabbable);
        Body(body, kind, top is null ? Feel.Lean : Feel.CarrierLean, top, out var squash);
        Touchable<MeshTouchArea>(body, drawing.Bounds, grabbable).With<LayerRankedTouchPriority>();
        root.Holding(Answer(kind, grabbable, squash, out _), body);
        return new(top is null ? root : root.Holding(top), foot, socket);
    }
}
