using VantoPlayset.Walking;

namespace VantoPlayset.Pieces;

/// <summary>Draws up the feet of the legs below it while their character sits, with the knees to the sides.</summary>
public sealed class BendSittingKnees : SocketPose
{
    [Authored] internal Transform? m_Steps;
    [Authored] internal float m_Lift;

    private bool m_IsBent;

    /// <summary>The frame that the feet follow.</summary>
    public Transform? Steps => m_Steps.OrNull();

    private protected override void Enter() => Bend(true);

    private protected override void Leave() => Bend(false);

    private void Bend(bool isBent)
    {
        if (isBent == m_IsBent || Steps is not { } steps) return;
        m_IsBent = isBent;
        steps.LocalXY += new Vector2(0f, isBent ? m_Lift : -m_Lift);
        foreach (var leg in Object.GetAllInChildren<IKLeg>()) leg.m_IsKneeInverted = isBent && leg.Transform.LocalXY.X > 0f;
    }
}
