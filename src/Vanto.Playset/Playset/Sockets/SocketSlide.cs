using VantoCore.Depth;
using VantoPlayset.Audio;
using VantoPlayset.Bezier;
using VantoPlayset.Core;
using VantoPlayset.Proximity;
using VantoPlayset.Rigs;

namespace VantoPlayset.Sockets;

/// <summary>Carries a piece that is put on a curve down it, faster where it is steep, and flings it off the end.</summary>
[Requires(typeof(Layer))]
public sealed class SocketSlide : Component
{
    private const float LeastSteepness = 0.1f, MostSteepness = 1.5f;

    /// <summary>The progress a second that a ride gains each second on a slope of 45 degrees.</summary>
    [Authored] public float Acceleration;

    /// <summary>Where pieces go from the end of the slide.</summary>
    [Authored] public Socket? LeftSlideSocket;

    /// <summary>How much of the ride's last velocity a piece keeps along the axis.</summary>
    [Authored] public float FinishXVelocity, FinishYVelocity;

    /// <summary>The largest share by which chance makes that more.</summary>
    [Authored] public float RandomVelocityMultiplier;

    /// <summary>The share of the curve along which pieces can get on.</summary>
    [Authored] public float SocketPathLength;

    /// <summary>How many places to get on a whole curve would have.</summary>
    [Authored] public float Density;

    /// <summary>The sounds of a ride's start and end.</summary>
    [Authored] public SceneObject? SlideEnterSound, SlideExitSound;

    /// <summary>An inactive place to get on: a layer with a <see cref="BezierAnchor"/>, and a socket at or below it.</summary>
    [Authored] public SceneObject? SlideSocketTemplate;

    /// <summary>An inactive socket with a body, to carry one piece.</summary>
    [Authored] public SceneObject? MovingSocketTemplate;

    [Authored] internal BezierRenderer? m_SlidePath;
    private readonly HashSet<Socket> m_EntrySockets = [];
    private BezierDock? m_Dock;

    /// <summary>The curve, which has to share the slide's frame.</summary>
    public BezierRenderer? SlidePath => m_SlidePath.OrNull();

    /// <summary>The dock on the object.</summary>
    public BezierDock? Dock => this.Cached(ref m_Dock);

    /// <summary>The rides that are under way.</summary>
    public Dictionary<Socketable, Routine?> SlideTasks { get; } = [];

    /// <summary>The sockets that carry a piece.</summary>
    public List<Socket> MovingSockets { get; } = [];

    /// <summary>Lays the places to get on along the curve.</summary>
    public void PopulateSlideSockets(float density)
    {
        for (var k = 0; k == 0 || k < density; k++) AddBezierSocket(Transform.XY, k == 0 ? 0f : k / density);
    }

    /// <summary>Makes one place to get on, unless it would be too far down. Its anchor moves it from the position to the curve.</summary>
    public void AddBezierSocket(Vector2 position, float progress)
    {
        if (progress >= MathF.Min(1f, SocketPathLength) || Copy(SlideSocketTemplate, "SlideSocket") is not { } entry) return;

        entry.Transform.XY = position;
        if (entry.Get<BezierAnchor>() is { } anchor)
        {
            (anchor.CurveProgress, anchor.Dock) = (progress, Dock);
            anchor.ApplyAnchor();
        }

        if (entry.GetInChildren<Socket>(includeInactive: true) is { } socket && m_EntrySockets.Add(socket)) socket.OnDidAttach += Slide;
        entry.SetActive(true);
    }

    /// <summary>Starts the ride of a piece that has come to a place on the slide.</summary>
    public void Slide(Socket socket, ISocketable piece)
    {
        if (piece.Socketable is not { } rider) return;

        if (SlideTasks.ContainsKey(rider)) Log.Warning($"Socketable {rider} is already sliding!", this);
        else SlideTasks[rider] = StartRoutine(SlideSocketAsync(socket, piece));
    }

    /// <summary>The ride, a step a frame.</summary>
    public IEnumerator SlideSocketAsync(Socket socket, ISocketable piece)
    {
        AudioUtil.PlayAudio(SlideEnterSound);
        yield return null;

        if (SlidePath is not { } curve || Copy(MovingSocketTemplate, "Moving Socket") is not { } carrier) yield break;

        var (body, seat) = (carrier.GetOrAdd<Moveable>(), carrier.GetOrAdd<Socket>());
        var progress = socket.GetInParents<BezierAnchor>()?.CurveProgress ?? 0f;
        carrier.Get<SocketProximityPoint>()?.Enabled = false;
        carrier.Transform.LocalXY = curve.PointAt(progress).XY();
        carrier.SetActive(true);
        yield return null;

        // Whoever has been picked up again meanwhile must not be pulled out of the finger.
        var isStillOn = piece.Socketable?.Socket is { } current && m_EntrySockets.Contains(current);
        MovingSockets.Add(seat);
        if (isStillOn) seat.Attach(piece);
        if (!seat.Contains(piece))
        {
            CancelAndDetach(seat, piece);
            yield break;
        }

        seat.OnDidDetach += CancelAndDetach;
        for (var speed = 0f; progress < 1f;)
        {
            var steepness = Steepness(curve.TangentAt(progress));
            progress += FrameClock.Delta * speed;
            speed += steepness * Acceleration * FrameClock.Delta;
            body.LocalVelocity = curve.PointAt(progress).XY() - body.LocalPosition;
            body.ApplyVelocity();
            yield return null;
        }

        Fling(seat, piece, body.Velocity);
    }

    /// <summary>Ends a piece's ride where it is, and clears away the sockets that carry nothing.</summary>
    public void CancelAndDetach(Socket socket, ISocketable piece)
    {
        socket.OnDidDetach -= CancelAndDetach;
        socket.Detach(piece);
        if (piece.Socketable is { } rider && SlideTasks.Remove(rider, out var ride)) StopRoutine(ride);

        for (var i = MovingSockets.Count - 1; i >= 0; i--)
        {
            if (!MovingSockets[i].IsEmpty) continue;

            MovingSockets[i].Object.Destroy();
            MovingSockets.RemoveAt(i);
        }
    }

    protected override void OnFirstFrame() => PopulateSlideSockets(Density);

    protected override void OnDisabled()
    {
        // The rides have ended with the object, and their pieces must be let on again later.
        if (!Object.ActiveInHierarchy) SlideTasks.Clear();
    }

    private static float Steepness(Vector3 tangent) =>
        tangent.Y == 0f ? LeastSteepness : Maths.Clamp(MathF.Abs(tangent.Y / tangent.X), LeastSteepness, MostSteepness);

    private SceneObject? Copy(SceneObject? template, string name)
    {
        if (!template.IsAlive()) return null;

        var copy = template.Clone(Transform);
        copy.Name = name;
        Object.GetOrAdd<Layer>().Add(copy.GetOrAdd<Layer>());
        return copy;
    }

    private void Fling(Socket seat, ISocketable piece, Vector2 velocity)
    {
        AudioUtil.PlayAudio(SlideExitSound);
        if (LeftSlideSocket.IsAlive()) LeftSlideSocket.Attach(piece);
        else DetacherUtil.Detach(seat, piece);
        piece.Moveable?.Velocity = velocity * new Vector2(FinishXVelocity, FinishYVelocity) * (1f + Dice.Value * RandomVelocityMultiplier);
    }
}
