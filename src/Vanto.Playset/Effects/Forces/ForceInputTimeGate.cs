using VantoPlayset.Core;

namespace VantoPlayset.Effects.Force;

/// <summary>Passes on one push at a time, no stronger than a limit, and drops those that follow too soon.</summary>
public class ForceInputTimeGate : Component, IForceable
{
    [Authored] internal float m_ForceClamp;
    [Authored] internal float m_InputCoolDown;
    [Authored] internal List<Component?> m_Targets = [];

    /// <summary>When the last push was passed on, by the fixed-step clock.</summary>
    public float TimePlayed { get; set; }

    /// <summary>The seconds since then.</summary>
    public float TimeSincePlayed => FrameClock.FixedTime - TimePlayed;

    /// <summary>Whether a push would be passed on now.</summary>
    public bool CanPlay => m_InputCoolDown <= TimeSincePlayed;

    public void ApplyForce(Vector2 force)
    {
        if (!CanPlay) return;
        ForceUtil.Push(m_Targets, force.ClampLength(m_ForceClamp));
        TimePlayed = FrameClock.FixedTime;
    }
}
