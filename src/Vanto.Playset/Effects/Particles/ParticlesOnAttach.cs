using VantoPlayset.Sockets;

namespace VantoPlayset.Effects;

/// <summary>Plays or stops an effect when pieces enter or leave a socket.</summary>
public sealed class ParticlesOnAttach : SocketListener
{
    /// <summary>What happens when a piece comes.</summary>
    [Authored] public TriggerType OnAttach;

    /// <summary>What happens when a piece leaves.</summary>
    [Authored] public TriggerType OnDetach;

    [Authored] internal ParallaxParticles? m_ParallaxParticles;

    /// <summary>What a coming or going does to the effect.</summary>
    public enum TriggerType { None = 0, Play = 1, Stop = 2 }

    protected override void OnDidAttach(Socket socket, ISocketable piece) => Apply(OnAttach);

    protected override void OnDidDetach(Socket socket, ISocketable piece) => Apply(OnDetach);

    private void Apply(TriggerType trigger)
    {
        if (trigger == TriggerType.Play) m_ParallaxParticles.OrNull()?.Play();
        else if (trigger == TriggerType.Stop) m_ParallaxParticles.OrNull()?.Stop();
    }
}
