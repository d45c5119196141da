using VantoPlayset.Core;

namespace VantoPlayset.Time;

/// <summary>Glides a body to the place that it has for each time.</summary>
public sealed class TimeStateMover : FadingTimeStateListener
{
    private const float NegligibleSquared = 1e-5f;

    /// <summary>What is moved.</summary>
    [Authored] public Moveable? Moveable;

    /// <summary>The places; of two for one time the last counts.</summary>
    [Authored] public List<TimeStateMoveTarget> Targets = [];

    /// <summary>The share of the way that pulls each frame.</summary>
    [Authored] public float Response;

    /// <summary>The share of the velocity that is kept each frame.</summary>
    [Authored] public float Damping;

    /// <summary>Where it is heading or resting; none until a time with a place has come.</summary>
    public TimeStateMoveTarget? MoveTarget { get; set; }

    private Vector2? Destination => MoveTarget?.TargetTransform.OrNull()?.XY;

    public override void TimeStateChanged(TimeState timeState)
    {
        MoveTarget = Targets.FindLast(target => target.TimeState == timeState) ?? MoveTarget;
        NotifyTimeChanged();
    }

    /// <summary>Starts the glide, unless it is under way.</summary>
    public void MoveTowardsTarget() => StartFade();

    /// <summary>The routine of the glide.</summary>
    public IEnumerator MoveTowardsTargetAsync()
    {
        var velocity = Vector2.Zero;
        while (Moveable.IsAlive() && Destination - Moveable.Position is { } gap)
        {
            if (gap.LengthSquared() <= NegligibleSquared && velocity.LengthSquared() <= NegligibleSquared)
            {
                Moveable.Position += gap;
                yield break;
            }
            velocity += gap * Response;
            Moveable.Position += velocity;
            velocity *= Damping;
            yield return null;
        }
    }

    private protected override IEnumerator Steps() => MoveTowardsTargetAsync();
}
