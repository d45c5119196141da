namespace Engine;

/// <summary>Bears, moves and draws particles by a recipe. Playing, pausing and stopping take along all emitters below it.</summary>
public sealed class ParticleEmitter : Drawable
{
    /// <summary>Rounds shorter than this do not loop: a frame would hold too many of them.</summary>
    private const float ShortestLoop = 0.001f;

    private static readonly TriangleMesh s_Square = TriangleMesh.Quad();

    [Authored] private ParticleRecipe? m_Recipe;
    [Authored] private float m_Duration = 1f;
    [Authored] private bool m_Loops;
    [Authored] private bool m_PlaysOnEnable;
    [Authored] private bool m_ReportsStop;
    [Authored] private int m_MaxCount = 100;
    [Authored] private ParticleSpace m_Space;
    [Authored] private Transform? m_CustomFrame;

    private List<ParticleEmitter>? m_Family;
    private bool m_IsRunning;
    private bool m_HasBirthsAhead;

    private Particle[] m_Particles = [];
    private float m_BirthsOwed;

    /// <summary>What is emitted; nothing without one.</summary>
    public ParticleRecipe? Recipe { get => m_Recipe.OrNull(); set => m_Recipe = value; }

    /// <summary>The seconds of one round of emitting.</summary>
    public float Duration { get => m_Duration; set => m_Duration = value; }

    /// <summary>Whether one round follows the other until the emitter is stopped.</summary>
    public bool Loops { get => m_Loops; set => m_Loops = value; }

    /// <summary>Whether it plays by itself whenever it is enabled.</summary>
    public bool PlaysOnEnable { get => m_PlaysOnEnable; set => m_PlaysOnEnable = value; }

    /// <summary>Whether each <see cref="IParticleStopListener"/> on the object hears of the end.</summary>
    public bool ReportsStop { get => m_ReportsStop; set => m_ReportsStop = value; }

    /// <summary>No particle is born while this many live.</summary>
    public int MaxCount { get => m_MaxCount; set => m_MaxCount = value; }

    /// <summary>What the particles move along with. Live ones keep their coordinates, so set it before playing.</summary>
    public ParticleSpace Space { get => m_Space; set => m_Space = value; }

    /// <summary>The frame of <see cref="ParticleSpace.Custom"/>.</summary>
    public Transform? CustomFrame { get => m_CustomFrame.OrNull(); set => m_CustomFrame = value; }

    /// <summary>The seconds since the present round began.</summary>
    public float Elapsed { get; private set; }

    /// <summary>Whether births and particles stand still.</summary>
    public bool IsPaused { get; private set; }

    /// <summary>Whether particles are being born.</summary>
    public bool IsEmitting => m_HasBirthsAhead && !IsPaused;

    /// <summary>Whether particles are being born or still fly.</summary>
    public bool IsPlaying => (m_HasBirthsAhead || Count > 0) && !IsPaused;

    /// <summary>Whether this emitter or one below it has particles, or will bear more.</summary>
    public bool HasLife => Family().Exists(static emitter => emitter.Count > 0 || (emitter.m_HasBirthsAhead && emitter.IsOn));

    public override Box3 Bounds
    {
        get
        {
            if (Count == 0 || Recipe is not { } recipe) return new(Transform.Position, default);
            var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
            foreach (ref readonly var particle in Particles)
            {
                var reach = new Vector3(new(MeshOf(recipe, particle).Radius * MathF.Abs(SizeOf(recipe, particle))), 0f);
                (min, max) = (Vector3.Min(min, particle.Position - reach), Vector3.Max(max, particle.Position + reach));
            }

            var box = Box3.FromMinMax(min, max).Placed(ToScene);
            return new(box.Center.WithZ(Transform.Position.Z), box.Size.WithZ(0f));
        }
    }

    /// <summary>How many particles of this emitter live.</summary>
    public int Count { get; private set; }

    /// <summary>The live particles, oldest first, to be read and changed in place until the emitter's next step.</summary>
    public Span<Particle> Particles => m_Particles.AsSpan(0, Count);

    private Affine ToScene => Frame?.LocalToScene ?? Affine.Identity;

    private Transform? Frame => m_Space switch
    {
        ParticleSpace.Scene => null,
        ParticleSpace.Custom => m_CustomFrame ?? Transform,
        _ => Transform,
    };

    /// <summary>Goes on after a pause, or starts a new round unless one is running; particles that still live stay.</summary>
    public void Play()
    {
        var resumes = Family().Exists(static emitter => emitter.IsPaused);
        foreach (var emitter in Family()) emitter.Switch(emits: emitter.m_HasBirthsAhead || !resumes);
    }

    /// <summary>Ends the births and any pause; the particles live out their time.</summary>
    public void Stop()
    {
        foreach (var emitter in Family()) emitter.Switch(emits: false);
    }

    /// <summary>Freezes births and particles until the next play or stop.</summary>
    public void Pause()
    {
        foreach (var emitter in Family()) emitter.IsPaused = emitter.m_IsRunning;
    }

    internal override bool TryGetReach(out Box3 reach) => base.TryGetReach(out reach) && Count > 0;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (m_PlaysOnEnable) Switch(emits: true);
    }

    // It still counts as running, so that an effect that waits for its stop to destroy itself hears of it when it wakes again.
    protected override void OnDisabled()
    {
        base.OnDisabled();
        Switch(emits: false);
        Count = 0;
    }

    protected override void OnDraw()
    {
        if (Recipe is not { } recipe) return;
        var toScene = ToScene;
        foreach (ref readonly var particle in Particles)
        {
            var angle = particle.Angle + (recipe.FacesMotion ? Vectors.SignedAngle(Vector2.UnitY, particle.Velocity) : 0f);
            var placement = Affine.From(particle.Position, Turns.AboutZ(angle), new(SizeOf(recipe, particle)));
            var tint = particle.Color * (recipe.ColorOverLife?.Evaluate(ShareLived(particle)) ?? Rgba.White);
            Painter.Draw(MeshOf(recipe, particle), toScene * placement, SharedMaterial, Properties, tint: tint);
        }
    }

    protected override void OnAfterUpdate()
    {
        if (!m_IsRunning || IsPaused) return;
        Fly(FrameClock.Delta);
        Emit(FrameClock.Delta);
        if (m_HasBirthsAhead || Count > 0) return;

        m_IsRunning = false;
        if (!m_ReportsStop) return;
        foreach (var listener in Object.GetAll<IParticleStopListener>()) Guarded.Run(static told => told.OnParticlesStopped(), listener);
    }

    private List<ParticleEmitter> Family() => Object.GetAllInChildren(includeInactive: true, m_Family ??= []);

    private void Switch(bool emits)
    {
        if (emits && !m_HasBirthsAhead)
        {
            Elapsed = 0f;
            m_BirthsOwed = 0f;
            m_IsRunning = true;
        }
        (m_HasBirthsAhead, IsPaused) = (emits, false);
    }

    private static float ShareLived(in Particle particle) => Maths.InverseLerp(0f, particle.Lifetime, particle.Age);

    private static float SizeOf(ParticleRecipe recipe, in Particle particle) =>
        particle.Size * (recipe.SizeOverLife?.Evaluate(ShareLived(particle)) ?? 1f);

    private static TriangleMesh MeshOf(ParticleRecipe recipe, in Particle particle) =>
        (uint)particle.MeshIndex < (uint)recipe.Meshes.Length ? recipe.Meshes[particle.MeshIndex] ?? s_Square : s_Square;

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
            m_Particles[kept++] = particle;
        }

        Count = kept;
    }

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
        m_BirthsOwed += recipe.Rate * MathF.Max(to - from, 0f);
        var births = (int)m_BirthsOwed;
        m_BirthsOwed -= births;
        foreach (var burst in recipe.Bursts)
        {
            if (burst.Time >= from && burst.Time < to) births += burst.Count;
        }

        births = Math.Min(births, m_MaxCount - Count);
        if (births <= 0) return;
        if (Count + births > m_Particles.Length) Array.Resize(ref m_Particles, Math.Min(2 * (Count + births), m_MaxCount));

        var toSpace = Frame is not { } frame ? Transform.LocalToScene
            : frame == Transform ? Affine.Identity
            : frame.SceneToLocal * Transform.LocalToScene;
        while (births-- > 0) m_Particles[Count++] = recipe.Bear(toSpace);
    }
}
