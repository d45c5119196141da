namespace Branding.Cosmoblok;

/// <summary>Runs to and fro along a curve, for as long as there is something to drive.</summary>
public abstract class CurveCycler : Component
{
    /// <summary>The values at the curve's 0 and at its 1.</summary>
    [Authored] internal Vector2 m_Range;

    [Authored] internal float m_Speed;
    [Authored] internal KeyCurve m_Curve = new();
    [Authored] internal float m_Offset;

    /// <summary>Where the timer starts.</summary>
    public float Offset => m_Offset;

    /// <summary>From 0 to 1 on the way there, and on to 2 on the way back.</summary>
    public float Timer { get; set; }

    protected override void OnCreated() => Timer = m_Offset;

    /// <summary>Moves on by a frame, and returns the curve's value there.</summary>
    protected float Advance()
    {
        Timer += FrameClock.Delta * m_Speed;
        if (Timer > 2f) Timer -= 2f;
        return m_Curve.Evaluate(Maths.PingPong(Timer, 1f));
    }
}
