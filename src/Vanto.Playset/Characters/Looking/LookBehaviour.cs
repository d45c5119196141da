using VantoPlayset.Core;
using VantoPlayset.Sockets;

namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Follows a target with head and eyes, and has the face behaviour beside it look hungry if that is food.</summary>
public sealed class LookBehaviour : GazeBehaviour
{
    [Authored] internal FaceExpression? m_HungryExpression;
    [Authored] internal FaceExpression? m_LookingExpression;
    [Authored] internal RotationSpring? m_HeadSpring;
    [Authored] internal Socket? m_HeadSocket;
    [Authored] internal float m_HeadAngleLimit;
    [Authored] internal float m_HeadAngleResponse;
    [Authored] internal FaceBehaviour? m_FaceBehaviour;

    /// <summary>The face for food.</summary>
    public FaceExpression? HungryExpression { get => m_HungryExpression.OrNull(); set => m_HungryExpression = value; }

    /// <summary>The face for everything else.</summary>
    public FaceExpression? LookingExpression { get => m_LookingExpression.OrNull(); set => m_LookingExpression = value; }

    /// <summary>The spring that tilts the head.</summary>
    public RotationSpring? HeadSpring => m_HeadSpring.OrNull();

    /// <summary>The farthest that the head tilts, in degrees.</summary>
    public float HeadAngleLimit => m_HeadAngleLimit;

    /// <summary>The share of the way to its tilt that the head covers each frame.</summary>
    public float HeadAngleResponse => m_HeadAngleResponse;

    /// <summary>The socket on the head, each piece in which halves the tilt.</summary>
    public Socket? HeadSocket => m_HeadSocket.OrNull();

    /// <summary>Who shows the expression; unless authored, the face behaviour on the object.</summary>
    public FaceBehaviour? FaceBehaviour => this.Cached(ref m_FaceBehaviour);

    /// <summary>The face that looks.</summary>
    public Face? Face => FaceBehaviour?.Face;

    private protected override Face? LookingFace => Face;

    public override void Activate() => OnTargetSet();

    public override void Deactivate() => HeadSpring?.RestAngle = 0f;

    private protected override void OnTargetSet()
    {
        if ((LookTargetFocusMessage.IsTargetEdible(Target) ? HungryExpression : LookingExpression) is { } expression)
            FaceBehaviour?.Expression = expression;
    }

    private protected override void Look(Vector2 lookVector)
    {
        if (HeadSpring is { } spring)
            HeadTilt.Approach(spring, HeadTilt.Loaded(HeadTilt.Wanted(lookVector, m_HeadAngleLimit), m_HeadSocket), m_HeadAngleResponse);
        Face?.ApplyLookVector(lookVector);
    }
}
