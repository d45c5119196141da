using VantoPlayset.Effects;
using VantoPlayset.Sockets;

namespace Nestwick.Paint;

/// <summary>Makes a piece that enters or leaves the paint drip, wherever it goes.</summary>
public sealed class PaintParticleGiver : PaintSocketListener
{
    private static readonly PerRun<GivenParticles> s_Given = new(() => new());

    [Authored] internal TriggerType m_OnAttach;
    [Authored] internal TriggerType m_OnDetach;
    [Authored] internal bool m_AddToFront;
    [Authored] internal ParallaxParticles? m_ParallaxParticles;

    /// <summary>What a coming or going does.</summary>
    public enum TriggerType { None = 0, Give = 1 }

    /// <summary>Plays the effect on a piece, which keeps it for the next time.</summary>
    public void GiveSocketableParticles(ISocketable socketable)
    {
        if (m_ParallaxParticles.IsAlive()) s_Given.Value.Give(socketable, m_ParallaxParticles, Object, m_AddToFront);
        else Log.Error($"PaintParticleGiver has null ParallaxParticles: {Object.Name}", Object);
    }

    protected override void OnDidAttach(Socket socket, ISocketable piece) => Apply(m_OnAttach, piece);

    protected override void OnDidDetach(Socket socket, ISocketable piece) => Apply(m_OnDetach, piece);

    private void Apply(TriggerType trigger, ISocketable piece)
    {
        if (trigger == TriggerType.Give && PieceHasValidSKU(piece)) GiveSocketableParticles(piece);
    }
}
