using VantoAudio;
using VantoTouch;

namespace Nestwick;

/// <summary>A ball that a finger can push, carry and throw, and that bounces and rolls within a rectangle.</summary>
public sealed class PlayBall : TouchArea
{
    private const float Gravity = 30f;
    private const float Springiness = 0.72f;
    private const float RollingDrag = 0.8f;
    private const float TopSpeed = 40f;

    /// <summary>How much of the way to the finger the ball goes each frame; below 1, so that a throw has an even speed.</summary>
    private const float Following = 0.5f;

    /// <summary>A slower knock makes no sound and no bounce, which lets the ball come to rest.</summary>
    private const float SoftestKnock = 1.5f;

    private const float TapHop = 14f;

    /// <summary>Small fingers miss: a touch this many radii from the middle still counts.</summary>
    private const float Reach = 1.6f;

    [Authored] internal float m_Radius;
    [Authored] internal Rect m_Pitch;
    [Authored] internal SoundClip? m_Grab;
    [Authored] internal SoundClip[] m_Bounces = [];

    private Touch? m_Finger;
    private Vector2 m_Velocity;

    public override bool HitTest(Vector2 screenPoint) => Vector2.Distance(InScene(screenPoint), Transform.XY) <= Reach * m_Radius;

    public override bool OnTouchBegan(Touch touch)
    {
        if (m_Finger is not null || !base.OnTouchBegan(touch)) return false;
        m_Finger = touch;
        AudioManager.Instance?.Play(m_Grab);
        return true;
    }

    public override void OnTouchEnded(Touch touch)
    {
        base.OnTouchEnded(touch);
        m_Finger = null;
        if (touch.IsTap) m_Velocity.Y = TapHop;
    }

    public override void OnTouchCancelled(Touch touch)
    {
        base.OnTouchCancelled(touch);
        m_Finger = null;
    }

    protected override void OnFrame()
    {
        const float step = FrameClock.StandardDelta;
        var from = Transform.XY;
        if (m_Finger is null) m_Velocity += new Vector2(-RollingDrag * m_Velocity.X, -Gravity) * step;
        else m_Velocity = (InScene(m_Finger.Position) - from) * (Following / step);
        if (m_Finger is null && m_Velocity.Length() > TopSpeed) m_Velocity = Vector2.Normalize(m_Velocity) * TopSpeed;

        var wanted = from + m_Velocity * step;
        var to = Vector2.Clamp(wanted, m_Pitch.Min + new Vector2(m_Radius), m_Pitch.Max - new Vector2(m_Radius));
        if (to.X != wanted.X) Knock(ref m_Velocity.X);
        if (to.Y != wanted.Y) Knock(ref m_Velocity.Y);
        Transform.XY = to;
        Transform.LocalAngle -= float.RadiansToDegrees((to.X - from.X) / m_Radius);
    }

    private Vector2 InScene(Vector2 pixel) => Camera?.ScreenToScene(pixel).AsVector2() ?? pixel;

    private void Knock(ref float speed)
    {
        var force = MathF.Abs(speed);
        var bounces = m_Finger is null && force > SoftestKnock;
        speed = bounces ? -Springiness * speed : 0f;
        if (!bounces || m_Bounces.Length == 0) return;
        if (AudioManager.Instance?.Play(m_Bounces[Dice.Range(0, m_Bounces.Length)]) is { } player)
            player.Volume = MathF.Min(force / 15f, 1f);
    }
}
