using VantoSignalFlow;

namespace VantoPlayset.Spots.Toggling;

/// <summary>Lets a contact count once: the next one with the same operand has to come after a pause.</summary>
public sealed class ContactOperatorCooldown : Component
{
    [Authored] internal ContactOperator? m_Operator;
    [Authored] internal int m_DurationInFrames = 1;

    private readonly Dictionary<ICollider2DProvider, int> m_FrameLastHit = [];

    /// <summary>Who is guarded.</summary>
    public ContactOperator? Operator => m_Operator.OrNull();

    /// <summary>The frames from one contact to the next that are still no pause.</summary>
    public int DurationInFrames => m_DurationInFrames;

    /// <summary>The frames since an operand was last in contact; for a new one, more than the game has run.</summary>
    public int FramesSinceHit(ICollider2DProvider target) =>
        FrameClock.Frame - m_FrameLastHit.GetValueOrDefault(target, -m_DurationInFrames);

    /// <summary>Notes a contact, and tells whether it came after a pause.</summary>
    public bool IsValidCollision(ICollider2DProvider target)
    {
        var frames = FramesSinceHit(target);
        m_FrameLastHit[target] = FrameClock.Frame;
        return frames > m_DurationInFrames;
    }

    protected override void OnEnabled() => Operator?.CollisionValidation.Add(IsValidCollision);

    protected override void OnDisabled() => m_Operator?.CollisionValidation.Remove(IsValidCollision);
}
