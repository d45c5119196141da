/*
 * Builds small scene objects for the tests, from a bare place up to a complete piece or particle
 * effect. Place creates the object, and the other builders add components to what it returns.
 * Positions are local, so they count from the parent when one is given.
 */
using VantoCore.Depth;
using VantoPlayset.Core;
using VantoPlayset.Effects;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;

namespace Tests;

/// <summary>The smallest things that play their role.</summary>
internal static class Make
{
    public static SceneObject Place(string name, Vector2 position = default, Transform? parent = null)
    {
        var place = new SceneObject(name, parent);
        place.Transform.LocalXY = position;
        return place;
    }

    public static Moveable Body(string name, Transform? parent = null) => Place(name, default, parent).Add<Moveable>();

    public static Socket Socket(string name, Vector2 position = default, Transform? parent = null) =>
        Place(name, position, parent).Add<Socket>();

    /// <summary>A piece that stands on its foot half a unit below its origin, and carries a socket half a unit above.</summary>
    public static Piece Piece(string name, float mass = 1f, Vector2 position = default)
    {
        var item = Place(name, position);
        item.Add<Layer>();
        item.Add<Moveable>();
        item.Add<Socketable>();
        item.Add<Grabbable>();
        item.Add<Alignable>();
        // Foot and top socket lie one unit apart, so stacked origins do too: on a base at height 0
        // the first piece sits at 0.5 and the next at 1.5.
        Place("foot", new(0f, -0.5f), item.Transform).Add<FootAnchor>();
        Socket($"{name} top", new(0f, 0.5f), item.Transform);
        return item.Author<Piece>(piece => piece.m_Mass = mass);
    }

    public static ParticleEmitter Emitter(SceneObject place) =>
        place.Author<ParticleEmitter>(it => it.Recipe = new() { Rate = 60f, Speed = 0f, Lifetime = 0.4f });

    public static ParallaxParticles Effect(Transform parent)
    {
        // The emitter goes on a separate sleeping object, which the effect only refers to as its
        // template.
        var template = SceneObject.Asleep("puff").Add<Layer>().Object;
        return Place("effect", default, parent).Add<Layer>().Object.Author<ParallaxParticles>(it => it.ParticleSystem = Emitter(template));
    }
}
