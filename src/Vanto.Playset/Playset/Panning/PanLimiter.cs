using VantoPlayset.Core;

namespace VantoPlayset.Panning;

/// <summary>Springs the content back from beyond an edge once no finger holds it.</summary>
public sealed class PanLimiter : Component
{
    [Authored] internal PanBounds? m_Bounds;
    [Authored] internal Moveable? m_Moveable;
    [Authored] internal Grabbable? m_Grabbable;
    [Authored] internal float m_SpringStiffness;
    [Authored] internal float m_SpringDamping;
    [Authored] internal float m_BleedStepLimit;

    /// <summary>Raised in each frame in which no finger holds the pan.</summary>
    public event Action? DidApplyLimiter;

    /// <summary>The limits of the pan.</summary>
    public PanBounds? Bounds => this.Cached(ref m_Bounds);

    /// <summary>The root of the content.</summary>
    public Moveable? Moveable => this.CachedInChildren(ref m_Moveable);

    /// <summary>Whether a finger holds the pan; never, unless the grabbable was authored.</summary>
    public bool IsGrabbed => m_Grabbable.OrNull() is { IsGrabbed: true };

    /// <summary>The pull back for each unit of bleed.</summary>
    public float SpringStiffness => m_SpringStiffness;

    /// <summary>The share of the velocity that each frame takes on the way back.</summary>
    public float SpringDamping => m_SpringDamping;

    /// <summary>The greatest velocity on the way out, as a share of the bleed that remains.</summary>
    public float BleedStepLimit => m_BleedStepLimit;

    /// <summary>Does one frame of the spring.</summary>
    public void ApplyLimiter()
    {
        if (IsGrabbed) return;
        if (Bounds is { } bounds && Moveable is { } content) SpringBack(bounds, content);
        DidApplyLimiter?.Invoke();
    }

    /// <summary>A velocity along one axis after one frame of the spring: held back on the way out, damped on the way in.</summary>
    internal float Spring(float velocity, float bleed, float bleedRemaining)
    {
        velocity -= bleed * SpringStiffness;
        var fastest = bleedRemaining * BleedStepLimit;
        return bleed * velocity > 0f ? Maths.Clamp(velocity, -fastest, fastest) : velocity * (1f - SpringDamping);
    }

    private void SpringBack(PanBounds bounds, Moveable content)
    {
        var bleed = bounds.GetBleed(content.Position) with { Y = 0f };
        if (bleed.IsNearZero()) return;

        var remaining = bounds.GetBleedRemaining(content.Position);
        content.Velocity = content.Velocity with { X = Spring(content.Velocity.X, bleed.X, remaining.Length()) };
    }
}
