using VantoCore.Depth;
using VantoPlayset.Sockets;

namespace VantoPlayset.Effects;

/// <summary>The effect that each piece was given last, so that giving the same again makes nothing new.</summary>
public sealed class GivenParticles
{
    private readonly Dictionary<Socketable, ParallaxParticles> m_Given = [];

    /// <summary>How many pieces are remembered.</summary>
    public int Count => m_Given.Count;

    /// <summary>The effect that a piece was given last, if it still has it.</summary>
    public ParallaxParticles? Of(Socketable piece) => m_Given.GetValueOrDefault(piece).OrNull();

    /// <summary>Plays a template's particles on a piece, in a layer before or behind its others.</summary>
    public void Give(ISocketable piece, ParallaxParticles template, SceneObject giver, bool toFront)
    {
        if (piece.Socketable is not { Layer: { } pieceLayer } socketable) return;
        if (Of(socketable) is not { } given || given.ParticleSystem != template.ParticleSystem)
        {
            foreach (var known in m_Given.Keys)
            {
                if (!known.IsAlive()) m_Given.Remove(known);
            }

            given = m_Given[socketable] = FindOn(pieceLayer, template) ?? Make(socketable, pieceLayer, template, giver, toFront);
        }

        given.Play();
    }

    // A piece that is carried to and fro between two givers would otherwise gain an object each time.
    private static ParallaxParticles? FindOn(Layer piece, ParallaxParticles template) => piece.ChildList
        .Select(child => child.Get<ParallaxParticles>())
        .FirstOrDefault(effect => effect is { m_Socketable: not null } && effect.ParticleSystem == template.ParticleSystem);

    private static ParallaxParticles Make(Socketable piece, Layer pieceLayer, ParallaxParticles template, SceneObject giver, bool toFront)
    {
        var holder = new SceneObject($"{template.ParticleSystem?.Object.Name} particle system from: {giver.Name}", pieceLayer.Transform);
        if (toFront) pieceLayer.Add(holder.Add<Layer>());
        else pieceLayer.Insert(0, holder.Add<Layer>());
        return holder.Author<ParallaxParticles>(effect =>
        {
            effect.ParticleSystem = template.ParticleSystem;
            effect.DefaultParallaxSpace = template.DefaultParallaxSpace;
            effect.m_Socketable = piece;
        });
    }
}
