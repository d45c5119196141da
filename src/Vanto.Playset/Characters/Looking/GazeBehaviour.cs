namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Turns some part of a character towards its target each frame, or forward if it has none.</summary>
public abstract class GazeBehaviour : TargetedBehaviour
{
    [Authored] internal float m_MaxLookDistance;

    /// <summary>The distance from which on the character looks as far aside as it can.</summary>
    public float MaxLookDistance => m_MaxLookDistance;

    private protected abstract Face? LookingFace { get; }

    /// <summary>Does one step towards a point of the scene.</summary>
    public void LookAt(Vector2 point) => Look(m_MaxLookDistance != 0f && LookingFace is { } face
        ? (point - face.Position).ClampLength(m_MaxLookDistance) / m_MaxLookDistance
        : default);

    /// <summary>Does one step towards looking straight ahead.</summary>
    public void LookForward() => Look(default);

    public override void UpdateBehaviour()
    {
        if (Target is { } target) LookAt(target.Position);
        else LookForward();
    }

    private protected abstract void Look(Vector2 lookVector);
}
