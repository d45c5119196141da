namespace VantoPlayset.Panning;

/// <summary>How far the view may pan. The pan position is that of the content, which runs opposite to the view.</summary>
public sealed class PanBounds : Component
{
    /// <summary>The leftmost place of the view's centre in the content: its edge plus half a screen.</summary>
    [Authored] internal float m_MarginLeft;

    /// <summary>The rightmost place of the view's centre in the content: its edge less half a screen.</summary>
    [Authored] internal float m_MarginRight;

    [Authored] internal float m_BleedLimit;

    /// <summary>The lowest pan position, at which the right end of the content is seen.</summary>
    public Vector2 MarginLeft { get => new(-m_MarginRight, 0f); set => m_MarginRight = -value.X; }

    /// <summary>The highest pan position, at which the left end of the content is seen.</summary>
    public Vector2 MarginRight { get => new(-m_MarginLeft, 0f); set => m_MarginLeft = -value.X; }

    /// <summary>How far a pan position lies beyond a limit, along with its own y; zero within the limits.</summary>
    public Vector2 GetBleed(Vector2 point) =>
        point.X > MarginRight.X ? point - MarginRight : point.X < MarginLeft.X ? point - MarginLeft : default;

    /// <summary>The part of the bleed that is more than a finger may drag.</summary>
    public Vector2 GetOverbleed(Vector2 point) => GetBleed(point) - GetBleed(point).ClampLength(m_BleedLimit);

    /// <summary>How much further a finger could drag a pan position that bleeds.</summary>
    public Vector2 GetBleedRemaining(Vector2 point) => GetBleed(point).Normalized() * m_BleedLimit - GetBleed(point);
}
