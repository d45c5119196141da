/*
 * Steps the particles once a frame: Fly ages and moves the living, then Emit adds newborns, which
 * therefore first move in the next step. The first Count slots of m_Particles hold the live ones
 * in order of birth, and both methods keep it so. A run ends when no births are ahead and no
 * particle lives.
 */
namespace Engine;

public sealed partial class ParticleEmitter
{
    /// <summary>Rounds shorter than this do not loop: a frame would hold too many of them.</summary>
    private const float ShortestLoop = 0.001f;

    private Particle[] m_Particles = [];
    private float m_BirthsOwed;

    /// <summary>How many particles of this emitter live.</summary>
    public int Count { get; private set; }

    /// <summary>The live particles, oldest first, to be read and changed in place until the emitter's next step.</summary>
    public Span<Particle> Particles => m_Particles.AsSpan(0, Count);

    private Transform? Frame => m_Space switch
    {
        ParticleSpace.Scene => null,
        ParticleSpace.Custom => m_CustomFrame ?? Transform,
        _ => Transform,
    };

    protected override void OnAfterUpdate()
    {
        if (!m_IsRunning || IsPaused) return;
        Fly(FrameClock.Delta);
        Emit(FrameClock.Delta);
        if (m_HasBirthsAhead || Count > 0) return;

        // Cleared before the listeners run, so that a new run started by one of them is not ended
        // here.
        m_IsRunning = false;
        if (!m_ReportsStop) return;
        foreach (var listener in Object.GetAll<IParticleStopListener>()) Guarded.Run(static told => told.OnParticlesStopped(), listener);
    }

    private void Fly(float seconds)
    {
        var gravity = (Recipe?.Gravity ?? default).WithZ(0f);
        var pull = (Frame?.VectorToLocal(gravity) ?? gravity).XY() * seconds;
        var speedKept = MathF.Exp(-(Recipe?.Drag ?? 0f) * seconds);
        var kept = 0;
        foreach (ref var particle in Particles)
        {
            particle.Age += seconds;
            if (particle.Age >= particle.Lifetime) continue;
            particle.Velocity = (particle.Velocity + pull) * speedKept;
            particle.Position += (particle.Velocity * seconds).WithZ(0f);
            particle.Angle += particle.Spin * seconds;
            // Survivors slide down over the dead in order: if the second of three dies, the third
            // moves to slot 1 and Count becomes 2.
            m_Particles[kept++] = particle;
        }

        Count = kept;
    }

    /// <summary>
    /// Splits the step where a round ends: with a duration of 1, 0.9 elapsed and a step of 0.3, a
    /// loop emits for 0.9 to 1, then for 0 to 0.2.
    /// </summary>
    private void Emit(float seconds)
    {
        while (m_HasBirthsAhead && seconds > 0f)
        {
            var end = Elapsed + seconds;
            if (Recipe is { } recipe) EmitBetween(recipe, Elapsed, MathF.Min(end, m_Duration));
            (Elapsed, seconds) = (MathF.Min(end, m_Duration), end - m_Duration);
            if (end < m_Duration) return;
            if (m_Loops && m_Duration >= ShortestLoop) Elapsed = 0f;
            else m_HasBirthsAhead = false;
        }
    }

    private void EmitBetween(ParticleRecipe recipe, float from, float to)
    {
        // The fraction is carried over: 10 a second for 0.25 seconds owes 2.5, so two are born now
        // and three next time.
        m_BirthsOwed += recipe.Rate * MathF.Max(to - from, 0f);
        var births = (int)m_BirthsOwed;
        m_BirthsOwed -= births;
        foreach (var burst in recipe.Bursts)
        {
            // The end is excluded, so a burst on the border of two steps fires once.
            if (burst.Time >= from && burst.Time < to) births += burst.Count;
        }

        // Births above the limit are dropped, not owed.
        births = Math.Min(births, m_MaxCount - Count);
        if (births <= 0) return;
        if (Count + births > m_Particles.Length) Array.Resize(ref m_Particles, Math.Min(2 * (Count + births), m_MaxCount));

        var toSpace = Frame is not { } frame ? Transform.LocalToScene
            : frame == Transform ? Affine.Identity
            : frame.SceneToLocal * Transform.LocalToScene;
        while (births-- > 0) m_Particles[Count++] = recipe.Bear(toSpace);
    }
}
