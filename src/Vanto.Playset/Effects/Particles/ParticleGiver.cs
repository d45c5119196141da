using VantoPlayset.Sockets;

namespace VantoPlayset.Effects;

/// <summary>Gives a piece that enters or leaves a socket an effect of its own, which travels with it.</summary>
public sealed class ParticleGiver : SocketListener
{
    /// <summary>What happens when a piece comes.</summary>
    [Authored] public TriggerType OnAttach;

    /// <summary>What happens when a piece leaves.</summary>
    [Authored] public TriggerType OnDetach;

    /// <summary>Whether the effect lies before the piece's other layers, or behind them.</summary>
    [Authored] public bool AddToFront;

    /// <summary>The effect whose particles and default space are copied.</summary>
    [Authored] public ParallaxParticles? ParallaxParticles;

    private static readonly PerRun<GivenParticles> s_GivenParticles = new(() => new());

    /// <summary>What a coming or going does.</summary>
    public enum TriggerType { None = 0, Give = 1 }

    protected override void OnDidAttach(Socket socket, ISocketable piece) => Apply(OnAttach, piece);

    protected override void OnDidDetach(Socket socket, ISocketable piece) => Apply(OnDetach, piece);

    private void Apply(TriggerType trigger, ISocketable piece)
    {
        if (trigger != TriggerType.Give) return;
        if (ParallaxParticles.IsAlive()) s_GivenParticles.Value.Give(piece, ParallaxParticles, Object, AddToFront);
        else Log.Error($"ParticleGiver has null ParallaxParticles: {Object.Name}", Object);
    }
}
