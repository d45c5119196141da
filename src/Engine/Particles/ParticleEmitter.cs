namespace Engine;

/// <summary>Bears, moves and draws particles by a recipe. Playing, pausing and stopping take along all emitters below it.</summary>
public sealed partial class ParticleEmitter : Drawable
{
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

    private List<ParticleEmitter> Family() => Object.GetAllInChildren(includeInactive: true, m_Family ??= []);

    private void Switch(bool emits)
    {
        if (emits && !m_HasBirthsAhead) (Elapsed, m_BirthsOwed, m_IsRunning) = (0f, 0f, true);
        (m_HasBirthsAhead, IsPaused) = (emits, false);
    }
}
