using Nestwick.Force;
using VantoPlayset.Core;

namespace Nestwick.Consumption;

/// <summary>Makes the cup wobble when the station has done with it.</summary>
public sealed class ForceOnConsumption : CupWorker, IPieceConsumer
{
    [Authored] internal Vector2 m_ForceMagnitude = new(0.25f, 2f);
    [Authored] internal ForceUtil.ForceDirection m_Direction = ForceUtil.ForceDirection.Down;

    private StretchSpring? m_Spring;

    /// <summary>A push between the weakest and the strongest, another with each read.</summary>
    public Vector2 RandomForce => ForceUtil.GetForceVector(m_Direction) * Dice.Range(m_ForceMagnitude.X, m_ForceMagnitude.Y);

    /// <summary>Gives something one such push.</summary>
    public void ApplyForce(IForceable? target) => target.OrNull()?.ApplyForce(RandomForce);

    public void BeginConsume() => m_Spring = InCup<StretchSpring>();

    public void EndConsume()
    {
        ApplyForce(m_Spring);
        m_Spring = null;
    }
}
