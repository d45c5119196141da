namespace VantoPlayset.Panning;

/// <summary>How far the view may pan up and down. The pan position is that of the content, which runs opposite to the view.</summary>
public sealed class TiltBounds : Component
{
    /// <summary>The highest place of the view's centre in the content.</summary>
    [Authored] internal float m_MarginUp;

    /// <summary>The lowest place of the view's centre in the content.</summary>
    [Authored] internal float m_MarginDown;

    [Authored] internal float m_BleedLimit;

    /// <summary>The highest pan position, at which the bottom of the content is seen.</summary>
    public Vector2 MarginUp => new(0f, -m_MarginDown);

    /// <summary>The lowest pan position, at which the top of the content is seen.</summary>
    public Vector2 MarginDown => new(0f, -m_MarginUp);

    /// <summary>How far a pan position lies beyond a limit, along with its own x; zero within the limits.</summary>
    public Vector2 GetBleed(Vector2 point) =>
        point.Y > MarginUp.Y ? point - MarginUp : point.Y < MarginDown.Y ? point - MarginDown : default;

    /// <summary>The part of the bleed that is more than a finger may drag.</summary>
    public Vector2 GetOverbleed(Vector2 point) => GetBleed(point) - GetBleed(point).ClampLength(m_BleedLimit);

    /// <summary>How much further a finger could drag a pan position that bleeds.</summary>
    public Vector2 GetBleedRemaining(Vector2 point) => GetBleed(point).Normalized() * m_BleedLimit - GetBleed(point);
}
