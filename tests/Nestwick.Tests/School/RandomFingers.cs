/*
 * Random but repeatable touch input for the school. A caller runs Move once a frame; each of the
 * five slots is either empty and may Begin a stroke, or holds one that Continue carries on until
 * it returns null. Strokes start and end near things that are in view, so most touches hit
 * something. Lift ends whatever is still down.
 */
using VantoPlayset.Core;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoTouch;

namespace Tests.School;

/// <summary>Five fingers without a plan: they tap, carry, fling, stack, snatch, work the fixtures and sweep the view along.</summary>
internal sealed class RandomFingers(HeadlessHost host, SceneObject scene, int seed)
{
    /// <summary>
    /// The order of draws is part of the outcome: one more or one fewer call on the dice changes
    /// every later stroke of the same seed.
    /// </summary>
    private readonly Random m_Dice = new(seed);
    private readonly Stroke?[] m_Strokes = new Stroke?[5];
    private readonly Camera m_Camera = Camera.Main!;
    private readonly List<Piece> m_Guests = scene.GetAllInChildren<Piece>().FindAll(Friends.Friend.Brought);
    /// <summary>
    /// Touch areas inside a piece are left out because pieces are aimed at separately in Begin.
    /// </summary>
    private readonly List<Component> m_Handles =
    [
        .. scene.GetAllInChildren<Collider2D>(includeInactive: true).Where(shape => shape.Get<PassiveTouchSensor>() is not null),
        .. scene.GetAllInChildren<TouchArea>().Where(area => area.GetInParents<Piece>() is null),
    ];

    private float m_Sweep = -1f;

    private static Vector2 Screen => new(Display.Width, Display.Height);

    /// <summary>Moves each finger by one frame.</summary>
    public void Move()
    {
        // Long enough one way to cross the whole school.
        if (Chance(1f / 1500f)) m_Sweep = -m_Sweep;
        // A slot whose stroke ends this frame stays empty until the next one, when it has an 8%
        // chance to begin again.
        for (var i = 0; i < m_Strokes.Length; i++)
            m_Strokes[i] = m_Strokes[i] is { } stroke ? Continue(stroke) : Chance(0.08f) ? Begin() : null;
    }

    /// <summary>Takes all fingers off.</summary>
    public void Lift()
    {
        foreach (var stroke in m_Strokes) stroke?.Finger.Release();
        // Without this the next Move would go on steering fingers that are already up.
        Array.Clear(m_Strokes);
    }

    private static Vector2 MiddleOf(Component thing) => thing switch
    {
        PolygonShape hull => thing.Transform.PointToScene((hull.Points.Aggregate(Vector2.Add) / hull.Points.Length).WithZ(0f)).XY(),
        Collider2D shape => thing.Transform.PointToScene(shape.Offset.WithZ(0f)).XY(),
        TouchArea area => area.Bounds.Center.XY(),
        _ => thing.Transform.XY,
    };

    private bool Chance(float share) => m_Dice.NextSingle() < share;

    /// <summary>
    /// An overhang of 0.1 gives points from -0.1 to 1.1 of the screen in each direction, so a
    /// stroke can also end outside it.
    /// </summary>
    private Vector2 Anywhere(float overhang) =>
        (new Vector2(m_Dice.NextSingle(), m_Dice.NextSingle()) * (1f + 2f * overhang) - new Vector2(overhang)) * Screen;

    private Vector2 Near(IEnumerable<Component> things)
    {
        var view = new Rect(default, Screen);
        var pixels = things.Select(thing => m_Camera.SceneToScreen(MiddleOf(thing).WithZ(0f)).AsVector2()).Where(view.Contains).ToList();
        // The last term scatters the point by up to 25 pixels each way; with nothing in view any
        // point of the screen will do.
        return pixels.Count == 0 ? Anywhere(0f) : pixels[m_Dice.Next(pixels.Count)] + (Anywhere(0f) / Screen - new Vector2(0.5f)) * 50f;
    }

    private Stroke? Begin()
    {
        var isAtFixture = Chance(0.25f);
        var pieces = PieceManager.Instance!.ActivePieces.OfType<Piece>().Concat(m_Guests).Where(piece => piece.Object.ActiveInHierarchy);
        var from = isAtFixture ? Near(m_Handles) : Chance(0.8f) ? Near(pieces) : Anywhere(0f);
        // At a fixture 60% of strokes are forced to case 0, a touch on the spot. Otherwise a roll
        // of ten picks a touch (1), a fling (2), a sweep (2), a slow drag (1) or a carry to just
        // above a socket (4).
        var (to, frames, rest) = (isAtFixture && Chance(0.6f) ? 0 : m_Dice.Next(10)) switch
        {
            0 => (from, 0, m_Dice.Next(4)),
            1 or 2 => (Anywhere(1f), m_Dice.Next(1, 8), 0),
            3 or 4 => (from + new Vector2(m_Sweep * 500f, 0f), m_Dice.Next(5, 20), 0),
            5 => (Anywhere(0.1f), m_Dice.Next(10, 40), m_Dice.Next(60)),
            _ => (Near(scene.GetAllInChildren<SocketProximityPoint>()) + new Vector2(0f, 50f), m_Dice.Next(8, 30), m_Dice.Next(12)),
        };

        // The shortest tap is over before the game has seen it begin.
        var stroke = new Stroke(host.Press(from), to, frames, rest);
        return frames + rest == 0 ? Continue(stroke) : stroke;
    }

    private Stroke? Continue(Stroke stroke)
    {
        var (finger, to, frames, rest) = stroke;
        // Dividing by the frames that are left gives even steps: with three to go it moves 1/3,
        // then 1/2 of the remainder, then all of it.
        if (frames > 0) finger.MoveTo(Vector2.Lerp(finger.Position, to, 1f / frames));
        // Frames runs on below zero to use up the rest: 2 frames and a rest of 3 last five calls,
        // and the sixth, at -3 + 3, lifts the finger.
        if (frames + rest > 0) return stroke with { Frames = frames - 1 };

        if (Chance(0.1f)) finger.Cancel();
        else finger.Release();
        return null;
    }

    private sealed record Stroke(ScriptedPointer Finger, Vector2 To, int Frames, int Rest);
}
