using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoPlayset.Pieces;

namespace Nestwick.Pieces;

/// <summary>Makes a piece a ball, and remembers how fast it fell: by the time the ground hears of it, it has stopped.</summary>
public sealed class BouncyBall : Component
{
    [Authored] internal Moveable? m_Moveable;
    [Authored] internal Piece? m_Piece;
    [Authored] internal float m_Bounciness;
    [Authored] internal SceneObject? m_Audio;
    [Authored] internal AudioOnEnable? m_Thud;

    /// <summary>The ball's body; unless authored, the one on its object.</summary>
    public Moveable? Moveable => this.Cached(ref m_Moveable);

    /// <summary>The ball's piece, found likewise.</summary>
    public Piece? Piece => this.Cached(ref m_Piece);

    /// <summary>The share of its speed that it keeps in a bounce.</summary>
    public float Bounciness => m_Bounciness;

    /// <summary>Its own landing sound, if it has one.</summary>
    public SceneObject? Audio => m_Audio.OrNull();

    /// <summary>The thud that the ground sets off at each landing, if it has one.</summary>
    public AudioOnEnable? Thud => m_Thud.OrNull();

    /// <summary>Its velocity at its last move.</summary>
    public Vector2 PreviousVelocity { get; private set; }

    protected override void OnEnabled() => Moveable?.OnDidMove += OnDidMove;

    protected override void OnDisabled() => m_Moveable?.OnDidMove -= OnDidMove;

    private void OnDidMove(Moveable body, Vector2 step) => PreviousVelocity = body.Velocity;
}
