using VantoPlayset.Core;
using VantoPlayset.Parallax;

namespace VantoPlayset.Panning;

/// <summary>The pan step of the loop. The camera never moves: the root of the content does, and the parallax tree follows it.</summary>
public sealed class PanController : Component
{
    [Authored] internal PanDamper? m_Damper;
    [Authored] internal PanDragger? m_Dragger;
    [Authored] internal PanLimiter? m_Limiter;
    [Authored] internal PanTargetTracker? m_Tracker;

    private ParallaxTransform? m_ParallaxTransform;

    /// <summary>What ends the coasting.</summary>
    public PanDamper? Damper => this.Cached(ref m_Damper);

    /// <summary>What follows the finger.</summary>
    public PanDragger? Dragger => this.Cached(ref m_Dragger);

    /// <summary>What springs back from beyond the edges.</summary>
    public PanLimiter? Limiter => this.Cached(ref m_Limiter);

    /// <summary>What follows dragged things.</summary>
    public PanTargetTracker? Tracker => this.Cached(ref m_Tracker);

    /// <summary>The root of the content.</summary>
    public Moveable? Moveable => Dragger?.Moveable;

    /// <summary>The root of the parallax tree.</summary>
    public ParallaxTransform? ParallaxTransform => Moveable?.Cached(ref m_ParallaxTransform);

    /// <summary>How far the content moved in the last frame.</summary>
    public Vector2 LastStep { get; private set; }

    /// <summary>Settles the frame's velocity and pans by it.</summary>
    public void UpdatePan()
    {
        Tracker?.ApplyTrackingForce();
        Damper?.ApplyDamping(Moveable);
        Dragger?.ApplyDragForce();
        Limiter?.ApplyLimiter();
        ApplyPan();
    }

    /// <summary>Moves the content by one frame. No body hears of a move, so panning costs resting pieces nothing.</summary>
    public void ApplyPan()
    {
        if (Dragger is not { Moveable: { } content } dragger || ParallaxTransform is not { Projector: { } projector } root) return;

        // The limiter brakes only what is past an end already: one long step could take the view, and the toys in it, off the floor.
        // A tilted view keeps its height, which has limits of its own.
        var last = content.Position;
        var next = last + content.Velocity / dragger.MotionScale;
        next.X = dragger.ClampedTargetPosition(next with { Y = 0f }).X;
        root.ParallaxPosition = projector.InverseProjectPoint(next, root.ParallaxDepth);
        root.ApplyParallaxPosition();
        LastStep = content.Position - last;
    }
}
