using Nestwick.Rigs.Behaviours;

namespace Nestwick.Consumption;

/// <summary>Lets the drink in the cup rise while the station works.</summary>
public sealed class FillCupWhileConsuming : CupWorker, IPieceConsumer
{
    [Authored] internal float m_Duration = 2f;

    private FillingCup? m_Filling;

    public void BeginConsume()
    {
        m_Filling = InCup<FillingCup>();
        m_Filling?.StartFilling(m_Duration);
    }

    public void EndConsume()
    {
        m_Filling.OrNull()?.StopFilling();
        m_Filling = null;
    }
}
