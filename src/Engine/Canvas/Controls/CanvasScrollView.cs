namespace Engine;

/// <summary>Moves a child that is larger than its own rectangle, as far as its edges: by the wheel, and by drags, which glide on.</summary>
/// <remarks>A <see cref="CanvasClip"/> beside it hides the rest, and a touch target lets empty places be dragged.</remarks>
public sealed class CanvasScrollView : CanvasPart, IDragHandler
{
    /// <summary>What is left of a glide's speed after a second.</summary>
    private const float SpeedKept = 0.05f;

    private const float SlowestGlide = 4f;
    private const float UnitsPerNotch = 60f;

    [Authored] private CanvasRect? m_Content;
    [Authored] private LayoutAxis m_Direction = LayoutAxis.Vertical;

    private int? m_PointerId;
    private Vector2 m_Dragged;

    /// <summary>The child that moves.</summary>
    public CanvasRect? Content { get => m_Content.OrNull(); set => m_Content = value; }

    /// <summary>The way in which it moves.</summary>
    public LayoutAxis Direction { get => m_Direction; set => m_Direction = value; }

    /// <summary>How fast the content glides, in canvas units a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>What shows: from (0, 0), the content's lower left, to (1, 1). Content that fits stays at the upper left.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            var (hidden, spare) = Overhang;
            return new(spare.X > 0f ? hidden.X / spare.X : 0f, spare.Y > 0f ? hidden.Y / spare.Y : 1f);
        }
        set
        {
            CanvasLayout.RebuildNow(Transform);
            var (hidden, spare) = Overhang;
            Move(hidden - value * spare);
        }
    }

    /// <summary>How much of the content lies left of and below the view, and by how much it is larger.</summary>
    private (Vector2 Hidden, Vector2 Spare) Overhang =>
        Content is { Rect: var rect } content ? (Area.Rect.Min - rect.Min - content.Transform.LocalXY, rect.Size - Area.Size) : default;

    public void OnDragPossible(PointerEvent pointer) => Velocity = default;

    public void OnDragBegan(PointerEvent pointer)
    {
        if (IsOn) m_PointerId = pointer.Id;
    }

    public void OnDragged(PointerEvent pointer)
    {
        if (pointer.Id != m_PointerId) return;
        var way = LocalPoint(pointer.Position) - LocalPoint(pointer.Position - pointer.Delta);
        m_Dragged += way;
        Move(way);
    }

    public void OnDragEnded(PointerEvent pointer)
    {
        if (pointer.Id == m_PointerId) m_PointerId = null;
    }

    /// <summary>Scrolls as little as it takes to show what lies between a lower left and an upper right scene point.</summary>
    internal void Reveal(Vector3 low, Vector3 high, float margin)
    {
        var below = Area.Rect.Min - Transform.PointToLocal(low).XY() + new Vector2(margin);
        var above = Area.Rect.Max - Transform.PointToLocal(high).XY() - new Vector2(margin);
        Move(Vector2.Max(below, default) + Vector2.Min(above, default));
    }

    protected override void OnInput()
    {
        if (Input.Wheel == default || CanvasEvents.IsSuspended || Input.MousePosition is not { } mouse) return;
        if (HitTester.TopHit(new() { Position = mouse })?.GetInParents<CanvasScrollView>() != this) return;
        Velocity = default;
        Move(Input.Wheel * -UnitsPerNotch);
    }

    protected override void OnDisabled() => (m_PointerId, Velocity) = (null, default);

    protected override void OnAfterUpdate()
    {
        var seconds = FrameClock.StandardDelta;
        if (m_PointerId is not null)
        {
            Velocity = Vector2.Lerp(Velocity, m_Dragged / seconds, 0.3f);
        }
        else
        {
            // Standing still it moves too, if the content has shrunk.
            var glides = Move(Velocity * seconds) && Velocity.Length() > SlowestGlide;
            Velocity = glides ? Velocity * MathF.Pow(SpeedKept, seconds) : default;
        }

        m_Dragged = default;
    }

    private Vector2 LocalPoint(Vector2 pixel) => Transform.PointToLocal(this.GetInParents<Canvas>()?.ScreenToScene(pixel) ?? default).XY();

    /// <summary>Moves the content as far as the edges allow, and tells whether that was anywhere.</summary>
    private bool Move(Vector2 way)
    {
        var ((hidden, spare), axis) = (Overhang, (int)m_Direction);
        var atRest = m_Direction == LayoutAxis.Vertical ? spare.Y : 0f;
        var step = hidden[axis] - (spare[axis] > 0f ? Maths.Clamp(hidden[axis] - way[axis], 0f, spare[axis]) : atRest);
        if (MathF.Abs(step) < 1e-3f || Content is not { } content) return false;
        content.AnchoredPosition += Vector2.Zero.WithElement(axis, step);
        return true;
    }
}
