namespace VantoUtils;

/// <summary>Swings an object to and fro for a moment, and leaves it at the angle that it had.</summary>
public class JiggleRotationBehaviour : Component
{
    [Authored] internal float m_Duration;
    [Authored] internal float m_SwingAngle;
    [Authored] internal int m_Oscillations;

    /// <summary>The length of a jiggle in seconds.</summary>
    public virtual float Duration => m_Duration;

    /// <summary>How far it swings to each side, in degrees.</summary>
    public virtual float SwingAngle => m_SwingAngle;

    /// <summary>The number of half swings.</summary>
    public virtual int Oscillations => m_Oscillations;

    /// <summary>Whether a jiggle is running.</summary>
    public virtual bool IsJiggling { get; set; }

    /// <summary>The angle that is swung.</summary>
    public virtual float Rotation { get => Transform.LocalAngle; set => Transform.LocalAngle = value; }

    /// <summary>The angle at which the jiggle began.</summary>
    public float JiggleStartRotation { get; set; }

    /// <summary>Starts a jiggle, unless one is running.</summary>
    public virtual void Trigger()
    {
        if (!IsJiggling) StartRoutine(Jiggle());
    }

    /// <summary>Ends a running jiggle at the angle that it began with.</summary>
    public virtual void Stop()
    {
        if (!IsJiggling) return;
        StopAllRoutines();
        Settle();
    }

    protected override void OnAuthored()
    {
        m_Duration = 0.75f;
        m_SwingAngle = 5f;
        m_Oscillations = 6;
    }

    protected override void OnDisabled() => Stop();

    private IEnumerator Jiggle()
    {
        (IsJiggling, JiggleStartRotation) = (true, Rotation);
        var (start, end) = (FrameClock.Time, FrameClock.Time + Duration);
        try
        {
            while (FrameClock.Time < end)
            {
                var swing = MathF.Sin((FrameClock.Time - start) / Duration * Oscillations * MathF.PI);
                Rotation = MathUtil.WrappedAngle(JiggleStartRotation + SwingAngle * swing);
                yield return null;
            }
        }
        finally
        {
            // Also when the object goes inactive under a component that was off already, which gets no callback for it.
            Settle();
        }
    }

    private void Settle() => (Rotation, IsJiggling) = (JiggleStartRotation, false);
}
