using VantoPlayset.Parallax;

namespace VantoPlayset.Core.Parallax;

/// <summary>Lets a body outside the parallax tree follow one of its nodes, at the offset that it had when it was enabled.</summary>
[Requires(typeof(Moveable))]
public sealed class ParallaxAnchor : Component, IMoveable
{
    [Authored] internal ParallaxTransform? m_Dock;
    [Authored] internal float m_MotionScale = 1f;

    private Moveable? m_Moveable;

    /// <summary>Raised after the body was put on its anchor point.</summary>
    public event Action<ParallaxAnchor>? OnDidApplyAnchor;

    public Moveable? Moveable => this.Cached(ref m_Moveable);

    /// <summary>The node that is followed.</summary>
    public ParallaxTransform? Dock
    {
        get => m_Dock.OrNull();
        set
        {
            m_Dock?.OnDidParallax -= OnDidParallax;
            m_Dock = value;
            if (IsActiveAndEnabled) m_Dock?.OnDidParallax += OnDidParallax;
        }
    }

    /// <summary>The share of each move that the body feels as velocity.</summary>
    public float MotionScale => m_MotionScale;

    /// <summary>The body's place in the dock's frame.</summary>
    public Vector2 AnchorPoint { get; set; }

    /// <summary>Takes the body's present place as its anchor point.</summary>
    public void RefreshAnchorPoint()
    {
        if (Dock is { } dock && Moveable is { } body) AnchorPoint = dock.Transform.PointToLocal(body.Position.WithZ(0f)).XY();
    }

    /// <summary>A share of the way from the body to its anchor point.</summary>
    public Vector2 CalculateVelocity(float scale) =>
        (Dock?.Transform.PointToScene(AnchorPoint.WithZ(0f)).XY() - Moveable?.Position) * scale ?? default;

    /// <summary>Puts the body on its anchor point; those below it feel the push first and then the move.</summary>
    public void ApplyAnchor()
    {
        if (Dock is null || Moveable is not { } body) return;
        body.Velocity = CalculateVelocity(MotionScale);
        body.Position += CalculateVelocity(1f);
        OnDidApplyAnchor?.Invoke(this);
    }

    protected override void OnEnabled()
    {
        RefreshAnchorPoint();
        Dock?.OnDidParallax -= OnDidParallax;
        Dock?.OnDidParallax += OnDidParallax;
    }

    protected override void OnDisabled() => m_Dock?.OnDidParallax -= OnDidParallax;

    private void OnDidParallax(ParallaxTransform dock) => ApplyAnchor();
}
