using VantoPlayset.Core;

namespace VantoPlayset.Pieces;

/// <summary>Lifts a tail and widens its swing while its character sits.</summary>
public sealed class RaiseSittingTail : SocketPose
{
    [Authored] internal float m_RaiseAngle;
    [Authored] internal float m_RangeScale;
    private RotationSpring? m_RotationSpring;

    /// <summary>The tail's spring: the first at or below the object.</summary>
    public RotationSpring? RotationSpring => this.CachedInChildren(ref m_RotationSpring);

    /// <summary>Whether the tail is up.</summary>
    public bool IsRaised { get; private set; }

    // A scale of 0 could never be taken back.
    private float RangeScale => m_RangeScale == 0f ? 1f : m_RangeScale;

    /// <summary>Lifts the tail, unless it is up.</summary>
    public void Raise()
    {
        if (IsRaised || RotationSpring is not { } spring) return;

        spring.RestAngle += m_RaiseAngle;
        spring.RotationLimit *= RangeScale;
        IsRaised = true;
    }

    /// <summary>Lowers the tail, if it is up.</summary>
    public void Lower()
    {
        if (!IsRaised || RotationSpring is not { } spring) return;

        spring.RestAngle -= m_RaiseAngle;
        spring.RotationLimit /= RangeScale;
        IsRaised = false;
    }

    private protected override void Enter() => Raise();

    private protected override void Leave() => Lower();
}
