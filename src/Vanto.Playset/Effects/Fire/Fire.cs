using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoPlayset.Utils.PropertyAttributes;

namespace VantoPlayset.Effects.Fire;

/// <summary>Flames that spring up when they are lit and shrink away when they are hit or put out. Its owner steps it.</summary>
public sealed class Fire : Component
{
    /// <summary>The size of a fire that is out.</summary>
    public const float MIN_SCALE = 0f;

    /// <summary>The strength of the upward push on lighting.</summary>
    [Authored] public float ForceScalar;

    [Authored] internal bool m_StartEnabled;
    [Authored] internal float m_Stiffness;
    [Authored] internal float m_Damping;
    [Authored, Implements(typeof(Component), typeof(IForceable))] internal Component? m_Target;
    [Authored] internal ParticleEmitter? m_IgniteParticles;
    [Authored] internal ParticleEmitter? m_SteamParticles;
    [Authored] internal ParticleEmitter?[] m_ExtinguishedParticles = [];
    [Authored] internal SceneObject? m_IgniteAudio;
    [Authored] internal SceneObject? m_ExtinguishAudio;
    [Authored] internal MusicOnEnable? m_LoopAudio;
    [Authored] internal float m_MaxLoopVolume = 1f;
    [Authored] internal float m_AudioRolloffDistance = 5f;
    [Authored] internal Vector2 m_AudioRolloffOrigin;

    private FireFlameDriver[]? m_Flames;
    private Moveable? m_Moveable;

    /// <summary>Who is pushed on lighting.</summary>
    public IForceable? Target => m_Target.As<IForceable>();

    /// <summary>The flames at and below the object.</summary>
    public ReadOnlySpan<FireFlameDriver> Flames => m_Flames ??= [.. Object.GetAllInChildren<FireFlameDriver>()];

    /// <summary>The body that places the sounds.</summary>
    public Moveable? FireMoveable => this.Cached(ref m_Moveable);

    /// <summary>The size that it springs towards, from 0 to 1.</summary>
    public float RestingScale { get; set => field = Maths.Clamp01(value); } = 1f;

    /// <summary>Whether it counts as burning, however small hits have made it.</summary>
    public bool Ignited { get; set; }

    /// <summary>The change of size in one frame.</summary>
    public float Velocity { get; set; }

    /// <summary>The size as it is.</summary>
    public float Scale
    {
        get => Transform.LocalScale.X;
        private set => Transform.LocalScale = new(new Vector2(MathF.Max(MIN_SCALE, value)), 1f);
    }

    /// <summary>Does one frame of the fire and its flames.</summary>
    [SceneCallable]
    public void UpdateFire()
    {
        UpdateScale();
        foreach (var flame in Flames) flame.UpdateFlame();
    }

    /// <summary>Lights it, also if it burns already.</summary>
    [SceneCallable]
    public void IgniteFire()
    {
        foreach (var flame in Flames) flame.Rotatable?.AngularVelocity = 0f;
        SetBurning(true);
        Target?.ApplyForce(new(0f, ForceScalar));
        PlayIgniteParticles();
        PlayAudio(m_IgniteAudio);
    }

    /// <summary>Puts it out, if it burns.</summary>
    [SceneCallable]
    public void ExtinguishFire()
    {
        if (!Ignited) return;
        SetBurning(false);
        PlayExtinguishParticles();
        PlayAudio(m_ExtinguishAudio);
    }

    /// <summary>Takes a hit, which makes it smaller by so much.</summary>
    public void OnCollision(float value) => (RestingScale, Velocity) = (RestingScale - value, 0f);

    /// <summary>Shows steam and sparks for a hit at a point, if it has steam.</summary>
    public void PlaySteamParticles(Vector2 position)
    {
        if (!m_SteamParticles.IsAlive()) return;
        m_SteamParticles.Transform.XY = position;
        m_SteamParticles.Play();
        PlayIgniteParticles();
    }

    /// <summary>Shows the sparks of lighting.</summary>
    public void PlayIgniteParticles() => m_IgniteParticles.OrNull()?.Play();

    /// <summary>Shows the smoke of going out.</summary>
    public void PlayExtinguishParticles()
    {
        foreach (var smoke in m_ExtinguishedParticles) smoke.OrNull()?.Play();
    }

    protected override void OnEnabled() => SetBurning(m_StartEnabled);

    private void UpdateScale()
    {
        Velocity = Velocity * (1f - m_Damping) + m_Stiffness * (RestingScale - Scale);
        if (SpringMaths.HasSettled(Scale - RestingScale, Velocity)) (Scale, Velocity) = (RestingScale, 0f);
        else Scale += Velocity;
    }

    private void SetBurning(bool burns)
    {
        RestingScale = burns ? 1f : 0f;
        (Scale, Velocity) = (Scale, 0f);
        m_LoopAudio.OrNull()?.Volume = burns ? m_MaxLoopVolume : 0f;
        Ignited = burns;
    }

    private void PlayAudio(SceneObject? audio) =>
        AudioUtil.PlayFrom(audio, FireMoveable?.Position ?? Transform.XY, m_AudioRolloffOrigin, m_AudioRolloffDistance);
}
