namespace VantoPlayset.Panning;

/// <summary>Springs the content back from beyond its top or bottom, with the spring of a <see cref="PanLimiter"/>.</summary>
public sealed class TiltLimiter : Component
{
    [Authored] internal PanLimiter? m_PanLimiter;
    [Authored] internal TiltBounds? m_Bounds;

    /// <summary>Does one frame of the spring.</summary>
    public void ApplyLimiter()
    {
        if (m_PanLimiter is not { Moveable: { } content } pan || m_Bounds is not { } bounds) return;
        var bleed = bounds.GetBleed(content.Position) with { X = 0f };
        if (bleed.IsNearZero()) return;
        var remaining = bounds.GetBleedRemaining(content.Position);
        content.Velocity = content.Velocity with { Y = pan.Spring(content.Velocity.Y, bleed.Y, remaining.Length()) };
    }

    protected override void OnEnabled() => m_PanLimiter?.DidApplyLimiter += ApplyLimiter;

    protected override void OnDisabled() => m_PanLimiter?.DidApplyLimiter -= ApplyLimiter;
}
