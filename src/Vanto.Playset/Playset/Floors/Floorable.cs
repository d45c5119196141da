using VantoPlayset.Core;

namespace VantoPlayset.Flooring;

/// <summary>Lands a piece on a floor by its foot, and keeps it there through every move until one lifts it off.</summary>
public sealed class Floorable : Component
{
    /// <summary>A foot that begins to fall from exactly the floor's height can, by rounding, seem to have begun just below it.</summary>
    private const float LandingSlack = 0.0001f;

    [Authored] internal Alignable? m_Alignable;

    private FootAnchor? m_FootAnchor;
    private bool m_IsSettling;

    /// <summary>Raised before the piece is put on a floor.</summary>
    public event Action<Floorable, FloorPoint>? OnWillApplyFloor;

    /// <summary>Raised after the piece was put on a floor.</summary>
    public event Action<Floorable, FloorPoint>? OnDidApplyFloor;

    /// <summary>Raised when the piece has risen from its floor, or with a miss when it has passed the end.</summary>
    public event Action<Floorable, FloorPoint>? OnDidLeaveFloor;

    /// <summary>The floor that the piece stands on, if any.</summary>
    public IFloor? CurrentFloor { get => field.OrNull(); set; }

    /// <summary>The keeper of the piece's contact points.</summary>
    public Alignable? Alignable { get => this.Cached(ref m_Alignable); set => m_Alignable = value; }

    /// <summary>The piece's body.</summary>
    public Moveable? Moveable => Alignable?.Moveable;

    /// <summary>The point that the piece stands on.</summary>
    public FootAnchor? FootAnchor => m_FootAnchor.OrNull() ?? (m_FootAnchor = Alignable?.GetAnchor<FootAnchor>());

    /// <summary>Lands the piece if the step that its velocity has just made took its foot down through a floor.</summary>
    public void ApplyFloor(IFloor? floor)
    {
        if (!floor.IsAlive() || Moveable is not { Velocity: var velocity } || FootAnchor is not { Position: var foot }) return;
        var point = floor.GetFloorBetween(foot - velocity + new Vector2(0f, velocity.Y < 0f ? LandingSlack : 0f), foot);
        if (Vector2.Dot(point.Normal, velocity) <= 0f) ApplyFloorPoint(point);
    }

    /// <summary>Puts the foot on the point of a floor that lies above or below the piece's origin.</summary>
    public void SnapToFloor(IFloor? floor)
    {
        if (floor.IsAlive() && Moveable is { } body && FootAnchor is not null) ApplyFloorPoint(floor.GetFloorAt(body.Position.X));
    }

    /// <summary>Forgets the floor without a word.</summary>
    public void ClearFloor() => CurrentFloor = null;

    protected override void OnEnabled() => Moveable?.OnDidMove += OnMove;

    protected override void OnDisabled() => Moveable?.OnDidMove -= OnMove;

    private void ApplyFloorPoint(FloorPoint floorPoint)
    {
        if (floorPoint.Floor is null) return;
        OnWillApplyFloor?.Invoke(this, floorPoint);
        Settle(floorPoint);
        CurrentFloor = floorPoint.Floor;
        OnDidApplyFloor?.Invoke(this, floorPoint);
    }

    private void OnMove(Moveable moveable, Vector2 delta)
    {
        if (m_IsSettling || CurrentFloor is not { } floor || FootAnchor is not { Position: var foot }) return;
        var point = floor.GetFloorAt(foot.X);
        if (point.Floor is not null && Math.Round(foot.Y - point.Position.Y, 4) <= 0d)
        {
            Settle(point);
            return;
        }

        CurrentFloor = null;
        OnDidLeaveFloor?.Invoke(this, point);
    }

    /// <summary>Puts the foot on a point, and leaves the piece only its velocity along the floor: nothing bounces.</summary>
    private void Settle(FloorPoint point)
    {
        m_IsSettling = true;
        try
        {
            Alignable?.AlignAnchorWithPoint(FootAnchor, point.Position);
            if (Moveable is { } body) body.Velocity -= point.Normal * Vector2.Dot(point.Normal, body.Velocity);
        }
        finally
        {
            m_IsSettling = false;
        }
    }
}
