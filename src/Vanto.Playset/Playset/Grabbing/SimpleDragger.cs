using VantoPlayset.Core;

namespace VantoPlayset.Utils.Motion;

/// <summary>Eases a body towards the finger and lets it settle where it was left, outside the playset's loop.</summary>
public sealed class SimpleDragger : Component
{
    [Authored] internal Moveable? m_Moveable;
    [Authored] internal Grabbable? m_Grabbable;
    [Authored] internal float m_DragResponse;

    /// <summary>Where the body is heading.</summary>
    public Vector2 Target { get; set; }

    protected override void OnAuthored() => m_DragResponse = 0.25f;

    protected override void OnFirstFrame()
    {
        FrameClock.TargetFrameRate = 60;
        if (m_Moveable.IsAlive()) Target = m_Moveable.Position;
    }

    protected override void OnFrame()
    {
        if (!m_Moveable.IsAlive()) return;
        if (m_Grabbable.OrNull() is { IsGrabbed: true } held) Target = held.TouchPosition - held.GrabOffset;
        m_Moveable.Velocity = m_DragResponse * (Target - m_Moveable.Position);
        m_Moveable.ApplyVelocity();
    }
}
