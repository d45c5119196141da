using Nestwick.Desktop;
using Nestwick.Studio;
using VantoPlayset.Flooring;
using VantoPlayset.Panning;
using VantoPlayset.Pieces;
using VantoPlayset.Stagings;
using VantoTouch;

namespace Tests.School;

/// <summary>A test in the real school, with every piece at home and the view at rest in the classroom.</summary>
public abstract class SchoolTest : GameTest
{
    /// <summary>The distance in pixels between the points at which a piece is tried for a finger.</summary>
    protected const float Pitch = 12f;

    /// <param name="prepare">What has happened before the school opens.</param>
    protected SchoolTest(Action? prepare = null)
    {
        prepare?.Invoke();
        var start = StartUp.Begin($"{ShellChapter.ContentName}/Main");
        Host.StepUntil(() => start.HasFailed || start.Scene is not null);
        FailOnErrors();
        (Stagings, Bounds, Camera) = (World.FindFirst<StagingController>()!, World.FindFirst<PanBounds>()!, Camera.Main!);
        Root = Stagings.Transform.Root.Object;
        Host.StepUntil(() => Stagings.DidStartPan);

        // Who greets depends on the way that was drawn to begin.
        foreach (var greeting in Root.GetAllInChildren<StagedPieceFaceReactor>()) greeting.StopAllRoutines();
        LookAt(0f);
    }

    protected SceneObject Root { get; }

    protected StagingController Stagings { get; }

    protected PanBounds Bounds { get; }

    protected Camera Camera { get; }

    /// <summary>The pieces that are out of their pools.</summary>
    protected List<Piece> Pieces => [.. Root.GetAllInChildren<Piece>()];

    /// <summary>The middle of the view, measured from the middle of the classroom.</summary>
    protected float ViewX => Stagings.ParallaxProjector!.ParallaxPosition.X;

    /// <summary>The middle of a room, measured like <see cref="ViewX"/>.</summary>
    protected static float MiddleOf(string room) => SchoolLayout.Read().MiddleOf(room);

    /// <summary>Puts the view somewhere at once, also past an end.</summary>
    protected void PutViewAt(float x)
    {
        Stagings.CancelPan();
        Stagings.PanController!.Moveable!.Velocity = default;
        Stagings.ParallaxProjector!.ParallaxPosition = new(x, 0f);
    }

    /// <summary>Brings the view as near to an x as it goes.</summary>
    protected void LookAt(float x)
    {
        PutViewAt(Math.Clamp(x, Bounds.m_MarginLeft, Bounds.m_MarginRight));
        Host.Step();
    }

    protected void LookAt(Component thing) => LookAt(ViewX + thing.Transform.XY.X);

    /// <summary>The first piece of a kind from the back.</summary>
    protected Piece Find(string kind) => Pieces.First(piece => piece.Object.Name == kind);

    /// <summary>Takes one more of a kind that a supply gives, and stands it on the floor, measured from the middle of the view.</summary>
    protected Piece PutOnFloor(string kind, float x)
    {
        var piece = (Piece)PieceManager.Instance!.GetPiece(PieceKinds.Get(kind).Key)!;
        StandOnFloor(piece, x);
        return piece;
    }

    /// <summary>Stands a piece that is out of its pool on the floor, measured from the middle of the view.</summary>
    protected void StandOnFloor(Piece piece, float x)
    {
        piece.Moveable!.Position = new(x, 2f);
        PieceAttacherUtil.AttachPiece(Root.GetInChildren<FloorSegment>()!.Socket!, piece);
        Host.Step();
    }

    protected Vector2 PixelOf(Vector2 point) => Camera.SceneToScreen(point.WithZ(0f)).AsVector2();

    /// <summary>The pixels on the piece at which a finger would get it and no other, those near its middle first.</summary>
    protected List<Vector2> FingerRoom(Piece piece)
    {
        var middle = PixelOf(piece.Transform.XY);
        var areas = Root.GetAllInChildren<TouchArea>()
            .Where(area => area.Priority >= 0 && MathF.Abs(area.Transform.XY.X - piece.Transform.XY.X) < 6f)
            .OrderByDescending(area => area.Priority).ToList();
        var steps = Enumerable.Range(-8, 17).ToList();
        return [.. steps.SelectMany(x => steps.Select(y => middle + new Vector2(x, y) * Pitch))
            .Where(pixel => new Rect(0f, 0f, Display.Width, Display.Height).Contains(pixel))
            .Where(pixel => areas.Find(area => area.HitTest(pixel))?.GetInParents<Piece>() == piece)
            .OrderBy(pixel => Vector2.Distance(pixel, middle))];
    }

    /// <summary>Puts a finger on a piece that is in view.</summary>
    protected ScriptedPointer Grab(Piece piece) => Host.Press(FingerRoom(piece)[0]).Hold(1);

    /// <summary>Carries a piece that is in view until its foot is at a point, and lets it go there gently.</summary>
    protected void Carry(Piece piece, Vector2 foot)
    {
        var finger = Grab(piece);
        for (var leg = 0; leg < 3; leg++)
            finger.DragTo(finger.Position + PixelOf(foot) - PixelOf(piece.Floorable!.FootAnchor!.Transform.XY), 8).Hold(10);
        finger.Release();
        Host.Step();
    }
}
