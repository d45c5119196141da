using Nestwick.Studio;
using Tests.School;
using VantoPlayset.Pieces;
using VantoPlayset.Rigs;
using VantoPlayset.Rigs.Behaviours;

namespace Tests.Cast;

/// <summary>A test of characters in the real school.</summary>
public abstract class CastTest(Action? prepare = null) : SchoolTest(prepare)
{
    public static TheoryData<string> Everybody => [.. PieceKinds.All.Where(kind => kind.IsCast).Select(kind => kind.Name)];

    protected List<Piece> Cast => Pieces.FindAll(piece => piece.Get<Nestwick.CastMark>() is not null);

    protected static string? StateOf(Piece who) => (who.GetInChildren<RigBehaviourDriver>()!.Behaviour as Component)?.Object.Name;

    protected static string? LookOf(Piece who) => who.GetInChildren<Face>()!.Expression?.Name.Split(' ')[0];

    protected static Vector2 MouthOf(Piece who) => who.GetInChildren<EatingMouth>()!.Position;

    /// <summary>The names of the clips that are playing aloud.</summary>
    protected static List<string> Heard() => [.. World.Top.GetAllInChildren<SoundSource>()
        .Where(source => source is { IsPlaying: true, Volume: > 0.01f }).Select(source => source.Clip!.Name)];

    /// <summary>Sends a piece back to the inventory, and each one that it carries.</summary>
    protected static void SendAway(Piece piece)
    {
        foreach (var each in piece.Object.GetAllInChildren<Piece>().AsEnumerable().Reverse()) PieceUtil.StashOrDestroy(each);
    }

    /// <summary>Stands one of a kind on the floor of the view, from wherever it is, with nothing on it or in its hands.</summary>
    protected Piece Summon(string kind, float x)
    {
        if (!PieceUtil.IsInStock(PieceKinds.Get(kind).Key)) SendAway(Find(kind));
        var piece = PutOnFloor(kind, x);
        Host.Step(2);
        return piece;
    }

    /// <summary>Moves a finger until the middle of what it holds is at a point, and keeps it there for a moment.</summary>
    protected ScriptedPointer Bring(ScriptedPointer finger, Component held, Func<Vector2> point)
    {
        for (var leg = 0; leg < 2; leg++) finger.DragTo(finger.Position + PixelOf(point()) - PixelOf(held.Transform.XY), 10).Hold(16);
        return finger;
    }

    /// <summary>Carries food to a character's mouth and lets it go there.</summary>
    protected void Feed(Piece who, Piece food)
    {
        Bring(Grab(food), food, () => MouthOf(who)).Hold(10).Release();
        Host.Step();
    }
}
