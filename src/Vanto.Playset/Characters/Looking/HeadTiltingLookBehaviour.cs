using VantoPlayset.Core;

namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Follows a target with the head alone, as far as the modifiers at and below it allow.</summary>
public sealed class HeadTiltingLookBehaviour : FaceGazeBehaviour
{
    [Authored] internal RotationSpring? m_HeadSpring;
    [Authored] internal float m_HeadAngleLimit;
    [Authored] internal float m_HeadAngleResponse;

    private IHeadTiltingModifier[]? m_Modifiers;

    /// <summary>The spring that tilts the head.</summary>
    public RotationSpring? HeadSpring => m_HeadSpring.OrNull();

    /// <summary>The farthest that the head tilts, in degrees.</summary>
    public float HeadAngleLimit => m_HeadAngleLimit;

    /// <summary>The share of the way to its tilt that the head covers each frame.</summary>
    public float HeadAngleResponse => m_HeadAngleResponse;

    /// <summary>The modifiers, as they were when first asked for.</summary>
    public IReadOnlyList<IHeadTiltingModifier> Modifiers => m_Modifiers ??= [.. Object.GetAllInChildren<IHeadTiltingModifier>()];

    public override void Deactivate() => HeadSpring?.RestAngle = 0f;

    protected override void OnAuthored()
    {
        base.OnAuthored();
        (m_HeadAngleLimit, m_HeadAngleResponse) = (10f, 0.2f);
    }

    private protected override void Look(Vector2 lookVector)
    {
        if (HeadSpring is not { } spring) return;
        var tilt = HeadTilt.Wanted(lookVector, m_HeadAngleLimit);
        for (var i = 0; i < Modifiers.Count; i++) tilt = Modifiers[i].GetModifiedHeadTilt(tilt);
        HeadTilt.Approach(spring, tilt, m_HeadAngleResponse);
    }
}
