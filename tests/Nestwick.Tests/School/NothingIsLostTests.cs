/*
 * Lets random fingers play with the school for thousands of frames and checks that no piece is
 * lost, doubled, stuck or out of reach. Count checks at short intervals what must hold even in the
 * middle of play. At longer ones the fingers are lifted and the school settles, after which Search
 * looks at each piece and Measure records how much there is. All of them report through Check,
 * whose message has the seed and the frame with which a failing run can be repeated.
 */
using Nestwick;
using Nestwick.Spots;
using Nestwick.Studio;
using Tests.Friends;
using VantoAudio;
using VantoCore.Depth;
using VantoPlayset.Core;
using VantoPlayset.Flooring;
using VantoPlayset.Panning;
using VantoPlayset.PathMotion;
using VantoPlayset.Pieces;
using VantoPlayset.Pooping;
using VantoPlayset.Sockets;
using VantoPlayset.Spots.Water;
using VantoPlayset.Toggles;
using VantoTouch;
using Xunit.Abstractions;
using VehicleMover = VantoPlayset.Spots.Vehicles.VehicleMover;

namespace Tests.School;

/// <summary>For a longer run or another seed: <c>SOAK_FRAMES=100000 SOAK_SEED=7 dotnet test --filter NothingIsLost</c>.</summary>
public sealed class NothingIsLostTests(ITestOutputHelper output) : SchoolTest(() => Friend.Store(Friend.Five))
{
    private const int FramesBetweenCounts = 100;
    private const int FramesInAView = 250;
    /// <summary>
    /// A multiple of both other intervals, so a rest comes right after a count and a change of
    /// view. A run needs at least this many frames, as the closing checks read the last
    /// measurement.
    /// </summary>
    private const int FramesBetweenRests = 2500;

    private readonly int m_Seed = Soak.Seed ?? 1;
    /// <summary>
    /// Every piece that a count has found so far; one that is no longer out must be back in a pool.
    /// </summary>
    private readonly HashSet<Piece> m_Seen = [];
    private readonly List<(int Pieces, int Objects, int Sounds)> m_Sizes = [];
    /// <summary>
    /// Filled at the first search and kept, since the fixed touch areas are taken to stay the same
    /// through the run.
    /// </summary>
    private List<TouchArea>? m_Covers;
    private int m_Frame;

    /// <summary>The pieces in sight, and those that wait in bin, bag or pipe, or to fall into the toilet.</summary>
    private List<Piece> PiecesOut => Root.GetAllInChildren<Piece>(includeInactive: true).FindAll(piece =>
        piece.Object.ActiveInHierarchy || piece.Socketable!.Socket?.Object.Name is "Kept" or "Pipe" || IsPendingPoop(piece));

    [Fact]
    public void Random_fingers_lose_nothing()
    {
        output.WriteLine($"Seed {m_Seed}");
        // The shared dice are seeded as well as the fingers, before either is used, so that a seed
        // repeats the whole run.
        Dice.Seed(m_Seed);
        var (fingers, frames) = (new RandomFingers(Host, Root, m_Seed), Soak.Frames ?? 10_000);
        // The total of each kind before play, which every later count must find again.
        var stock = PieceKinds.All.ToDictionary(kind => kind.Key, kind => Books(kind.Key, PiecesOut));
        var homes = Pieces.ToDictionary(piece => piece, piece => piece.Socketable!.Socket);
        var (toggled, sentHome) = (new HashSet<Toggle>(), 0);
        foreach (var toggle in Root.GetAllInChildren<Toggle>()) toggle.DidToggle += it => toggled.Add(it);
        PieceManager.Instance!.OnStashed += _ => sentHome++;

        for (m_Frame = 1; m_Frame <= frames; m_Frame++)
        {
            fingers.Move();
            Host.Step();
            if (m_Frame % FramesBetweenCounts == 0) Count(stock);

            // The fingers alone would spend most of their time in the same few rooms.
            if (m_Frame % FramesInAView == 0) LookAt(Dice.Range(Bounds.m_MarginLeft - 4f, Bounds.m_MarginRight + 4f));
            if (m_Frame % FramesBetweenRests != 0) continue;

            fingers.Lift();
            Host.Step(240);
            // Waits for up to 1800 more frames, but goes on even if something still moves: Search
            // then fails and names the piece.
            for (var wait = 0; wait < 30 && !Pieces.TrueForAll(IsStill); wait++) Host.Step(60);
            Count(stock);
            Search();
            Measure();
        }

        var moved = homes.Count(home => home.Key.Socketable!.Socket != home.Value);
        output.WriteLine($"{moved} of {homes.Count} pieces have moved, {sentHome} went home, {toggled.Count} toggles were worked.");
        var friends = homes.Count(home => Friend.Brought(home.Key) && home.Key.Socketable!.Socket != home.Value);
        output.WriteLine($"{friends} of the friends, their hats and their wheelchair are elsewhere.");
        // Thins out a long run: of 50 measurements every fifth is printed, which makes 10.
        output.WriteLine($"Pieces, other objects, sounds: {string.Join(' ', m_Sizes.Where((_, i) => i % (1 + m_Sizes.Count / 12) == 0))}");
        // Guards against a run that passes because hardly anything happened in it.
        Check(moved > homes.Count / 4 && Pieces.Count > homes.Count && sentHome > 10 && toggled.Count > 10, Root, "was hardly played with");
        // Compares the last rest with the middle one, not the first, so that pools may fill up
        // early on. With the usual 10,000 frames that is the fourth against the third.
        Check(m_Sizes[^1].Objects < m_Sizes[m_Sizes.Count / 2].Objects * 1.1f, Root, "goes on growing");
    }

    // The living never hold still, nor does what floats, or rides a wheel that was switched on.
    private static bool IsStill(Piece piece) =>
        piece.GetInParents<CastMark>() is not null || piece.GetInParents<PondDriver>() is not null
            || piece.GetInParents<ToggleableRotation>() is not null
            ? piece.Socketable!.Socket!.Object.Name is not ("Air" or "Deep")
            : piece.Moveable!.Velocity.Length() < 1e-3f
                && piece.Transform.Find("Body")!.Object.GetAll<Rotatable>().TrueForAll(body => MathF.Abs(body.AngularVelocity) < 1e-3f);

    private static bool IsPendingPoop(Piece piece) => piece.Transform.Parent?.Object.Name == "Pending Poops";

    // Full and empty cups share their supply.
    private static int Books(string kind, List<Piece> pieces)
    {
        var entry = PieceManager.Instance!.Inventory!.Catalog[kind];
        // Handing out a piece lowers the supply by one and raises the count by one, so the sum
        // stays the same.
        return entry.Supply + pieces.Count(piece => entry.Pools.ContainsKey(piece.SKU));
    }

    private void Check(bool holds, object culprit, string otherwise)
    {
        if (holds) return;
        // Positions are relative to the view, so ViewX is added to give the place in the school.
        var place = culprit is Piece piece ? $" at {piece.Transform.XY + new Vector2(ViewX, 0f)} in {piece.Socketable!.Socket}" : "";
        Assert.Fail($"Seed {m_Seed}, frame {m_Frame}: {culprit}{place} {otherwise}.");
    }

    // What holds at any moment.
    private void Count(Dictionary<string, int> stock)
    {
        var pieces = PiecesOut;
        // Built from the contents of the sockets and not from what the pieces say, so that a piece
        // held by two sockets, or by one it does not know of, shows up.
        var holders = Root.GetAllInChildren<Socket>(includeInactive: true)
            .SelectMany(socket => socket.Contents, (socket, piece) => (socket, piece)).ToLookup(pair => pair.piece, pair => pair.socket);
        var falling = Root.GetInChildren<PoopDriver>()!.Poops;
        foreach (var piece in pieces)
        {
            var socket = piece.Socketable!.Socket;
            // A piece without a socket must be a poop that is waiting or falling, and no socket
            // may list it. Any other must be listed just once, by the socket it names, and be that
            // socket's direct child.
            var isInPlace = socket is null
                ? !holders.Contains(piece) && (IsPendingPoop(piece) || falling.Contains(piece))
                : holders[piece].SequenceEqual([socket]) && socket.Transform == piece.Transform.Parent;
            Check(isInPlace, piece, "is not in one socket");
            Check(piece.Object.GetAllInChildren<MeshRenderer>().All(part => float.IsFinite(part.Bounds.Size.X + part.Bounds.Center.Y)),
                piece, "is not finite");
        }

        // Pieces may wait out of sight in bin, bag or pipe, but none of the cast and nothing that
        // a friend brought.
        foreach (var piece in pieces.Where(piece => !piece.Object.ActiveInHierarchy))
            Check(piece.Get<CastMark>() is null && !Friend.Brought(piece), piece, "was swallowed");
        m_Seen.UnionWith(pieces);
        foreach (var piece in m_Seen.Except(pieces))
            Check(piece.IsAlive() && piece.GetInParents<PiecePool>() is not null && !Friend.Brought(piece), piece, "is gone");
        foreach (var (kind, total) in stock) Check(Books(kind, pieces) == total, kind, "does not balance with its supply");
        // What friends brought does not come from the inventory, so the manager does not have it
        // among its active pieces.
        var handedOut = pieces.Where(piece => !Friend.Brought(piece));
        Check(PieceManager.Instance!.ActivePieces.SetEquals(handedOut), Root, "has other pieces than were handed out");
    }

    // What holds once the fingers are off and all has come to rest.
    private void Search()
    {
        var (floor, halfView) = (Root.GetInChildren<FloorSegment>()!, Camera.HalfHeight * Camera.Aspect);
        Check(ViewX > Bounds.m_MarginLeft - 0.05f && ViewX < Bounds.m_MarginRight + 0.05f, Camera, "has not come back");
        Check(Root.GetInChildren<PanTargetTracker>()!.IsEmpty, Camera, "still follows something");
        foreach (var piece in Pieces)
        {
            var socket = piece.Socketable!.Socket!;
            Check(!piece.Grabbable!.IsGrabbed && IsStill(piece), piece, "has not come to rest");
            // On the floor a piece needs a floor segment beneath it; anywhere else its socket must
            // have a snapper.
            var isSupported = socket == floor.Socket ? piece.Floorable!.CurrentFloor is not null : socket.Get<SocketSnapper>() is not null;
            Check(isSupported, piece, "floats");
            Check(piece.Transform.Position.Z > Camera.Transform.Position.Z + Camera.Near, piece, "is behind the camera");

            // What is carried may stick out of the view: it is reached by way of its carrier.
            if (socket.GetInParents<Piece>() is not null) continue;
            var place = piece.Transform.XY + new Vector2(ViewX, 0f);
            // The view can stand right at a margin and then shows half its width beyond it, so
            // pieces may lie that far out.
            Check(place.X > Bounds.m_MarginLeft - halfView && place.X < Bounds.m_MarginRight + halfView, piece, "is outside the school");
            Check(IsInReach(piece), piece, "cannot be reached");
        }
    }

    private void Measure()
    {
        // The audio manager has a tree of its own, so its sources would be missed by looking under
        // the root alone.
        SceneObject[] trees = [Root, AudioManager.Instance!.Object];
        var objects = trees.Sum(tree => CountObjects(tree.Transform));
        var sounds = trees.SelectMany(tree => tree.GetAllInChildren<SoundSource>()).Where(IsCounted).Select(it => it.Clip!.Name).ToList();
        Check(sounds.Count < 30, string.Join(' ', sounds.Order()), "are too many sounds for a school at rest");
        m_Sizes.Add((PiecesOut.Count, objects, sounds.Count));

        // Each sleeper has one snore, and the books already bound the pieces.
        static bool IsCounted(SoundSource source) =>
            source.IsPlaying && source.Clip?.Name.Contains("SnoreLoop", StringComparison.Ordinal) != true;

        // A piece counts as 0 along with all beneath it. A place with one plain child and one
        // piece gives 1 + 1 + 0 = 2.
        static int CountObjects(Transform place) => place.Object.Get<Piece>() is not null
            ? 0
            : 1 + Enumerable.Range(0, place.ChildCount).Sum(index => CountObjects(place.GetChild(index)));
    }

    // Other pieces may lie in front, since they can be taken away, and what slides or rolls aside; nothing else may.
    private bool IsInReach(Piece piece)
    {
        var view = ViewX;
        // Centres the piece as far as the margins allow, as a player could do by panning.
        PutViewAt(Math.Clamp(view + piece.Transform.XY.X, Bounds.m_MarginLeft, Bounds.m_MarginRight));
        // Leaves out the touch areas of other pieces that this one carries, as they would make it
        // seem reachable when it is not.
        var areas = piece.Object.GetAllInChildren<TouchArea>()
            .FindAll(area => area is { Enabled: true, Priority: >= 0 } && area.GetInParents<Piece>() == piece);
        var covers = (m_Covers ??= Root.GetAllInChildren<TouchArea>().FindAll(IsFixed)).FindAll(cover => !cover.PassTouchesThrough);
        // Orders the steps 0, -1, 1, -2, 2 and so on, so the search starts at the middle of the
        // piece and ends early in the usual case; at worst it tries 17 x 17 points.
        var steps = Enumerable.Range(-8, 17).OrderBy(Math.Abs).ToList();
        // Each area must have the priority of its layer's rank, and a pixel counts only if no
        // fixed cover of higher priority is hit there. A piece without a usable area is out of
        // reach, since no pixel can hit it.
        var isInReach = areas.TrueForAll(area => area.Priority == area.Get<Layer>()!.Rank)
            && steps.SelectMany(x => steps.Select(y => new Vector2(x, y) * Pitch))
                .Select(offset => PixelOf(piece.Transform.XY) + offset).Where(new Rect(0f, 0f, Display.Width, Display.Height).Contains)
                .Any(pixel => areas.Exists(area =>
                    area.HitTest(pixel) && !covers.Exists(cover => cover.Priority > area.Priority && cover.HitTest(pixel))));
        // The view is put back before returning, because Search goes on to use it for the next
        // pieces.
        PutViewAt(view);
        return isInReach;

        static bool IsFixed(TouchArea cover) => cover.GetInParents<Piece>() is null && cover.Get<SocketBlocker>() is null
            && cover.GetInParents<PathTrainCar>() is null && cover.GetInParents<VehicleMover>() is null;
    }
}
