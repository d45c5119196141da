/*
 * Hears each landing on the ground socket and handles just those pieces that carry a BouncyBall.
 * The fall's speed first sets the thud's volume; a hard enough fall is then turned upwards,
 * weakened, and the ball is handed to the bounce socket.
 */
using VantoPlayset.Audio;
using VantoPlayset.Sockets;

namespace Nestwick.Pieces;

/// <summary>Throws the balls that hit the ground back up: less with every bounce, and less with a load.</summary>
public sealed class BallBouncer : Component
{
    /// <summary>
    /// Full volume from this fall speed on: 0.21 gives 0.6, and anything below 0.105 stays at the
    /// softest.
    /// </summary>
    private const float SpeedOfLoudestThud = 0.35f;
    private const float SoftestThud = 0.3f;

    [Authored] internal TossedPieceDiscarder? m_Discarder;
    [Authored] internal Socket? m_BounceSocket;
    [Authored] internal Socket? m_GroundSocket;
    [Authored] internal float m_MinBounceVelocity;
    [Authored] internal float m_ChildMassDamping;
    [Authored] internal SceneObject? m_DefaultAudio;
    [Authored] internal float m_MinVelocity;
    [Authored] internal float m_MaxVelocity;

    protected override void OnEnabled()
    {
        m_GroundSocket?.OnDidAttach += OnLanding;
        // Unless authored, the discarder comes from the bounce socket's object; without one no
        // ball bounces.
        m_BounceSocket?.Cached(ref m_Discarder);
    }

    protected override void OnDisabled() => m_GroundSocket?.OnDidAttach -= OnLanding;

    private void OnLanding(Socket ground, ISocketable landed)
    {
        if (landed.Socketable?.Get<BouncyBall>() is not { Piece: { } piece, Moveable: { } body, PreviousVelocity: var fall } ball) return;

        // The ground has just set it off, at one volume for all.
        ball.Thud?.AudioPlayer?.Volume = Maths.Clamp(-fall.Y / SpeedOfLoudestThud, SoftestThud, 1f);
        // Falling is negative y, so a fall slower than the minimum leaves the ball lying.
        if (!m_Discarder.IsAlive() || m_Discarder.IsOffscreenSide(piece) || fall.Y > -m_MinBounceVelocity) return;

        // Bounciness 0.8 with a load of 2 and damping 0.5 keeps 0.8 / 2 = 0.4.
        var kept = ball.Bounciness / (SocketUtil.GetNestedChildMass(piece) * m_ChildMassDamping + 1f);
        var bounce = new Vector2(fall.X, -fall.Y) * kept;
        body.Velocity = bounce;
        body.ApplyVelocity();
        m_BounceSocket?.Attach(piece);
        if (!AudioOnEnable.IsEnabled) return;
        AudioUtil.PlayAudio(ball.Audio ?? m_DefaultAudio)?.Volume = Maths.InverseLerp(m_MinVelocity, m_MaxVelocity, bounce.Y);
    }
}
