namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Looks about at a steady interval, which starts at a random phase so that neighbours do not turn as one.</summary>
public abstract class AttentionBehaviour : RigBehaviour, ISerializeFace
{
    [Authored] internal Face? m_Face;
    [Authored] internal float m_Interval;
    [Authored] internal float m_ViewExtent;

    /// <summary>The face from which distances are measured.</summary>
    public Face? Face { get => m_Face.OrNull(); set => m_Face = value; }

    /// <summary>The seconds between two looks, kept within 0 to 1.</summary>
    public float Interval { get => m_Interval; set => m_Interval = Maths.Clamp01(value); }

    /// <summary>How far the character sees to either side, kept within 0 to 10.</summary>
    public float ViewExtent { get => m_ViewExtent; set => m_ViewExtent = Maths.Clamp(value, 0f, 10f); }

    private protected float LastLookTime { get; set; }

    private protected float TimeSinceLook => FrameClock.FixedTime - LastLookTime;

    public override void Activate() => LastLookTime = FrameClock.FixedTime - Dice.Value * m_Interval;

    public override void UpdateBehaviour()
    {
        if (TimeSinceLook <= m_Interval) return;
        LastLookTime = FrameClock.FixedTime;
        LookAbout();
    }

    private protected abstract void LookAbout();
}
