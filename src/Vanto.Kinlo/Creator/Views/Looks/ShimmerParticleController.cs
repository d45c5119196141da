using VantoKinlo.Creator.Views.Controls;
using VantoUtils;

namespace VantoKinlo.Creator.Views;

/// <summary>Pops pooled twinkles onto its spawn points, now and then or in bursts.</summary>
public sealed class ShimmerParticleController : Component
{
    /// <summary>The looks of the twinkles.</summary>
    [Authored] public List<ShimmerParticle> ParticleTemplates = [];

    [Authored] internal Transform? m_ParticleParent;
    [Authored] internal Transform? m_PositionParent;
    [Authored] internal int m_NumberOfParticles;
    [Authored] internal Vector2 m_DelayBetweenParticles;
    [Authored] internal bool m_PlayOnAwake = true;

    private readonly Queue<ShimmerParticle> m_ParticlePool = [];
    private Transform[] m_StoredPositions = [];
    private RandomArrayIndex? m_StoredPositionIndices;
    private bool m_HasPool;
    private bool m_IsInitialized;
    private bool m_IsBursting;
    private float m_CurrentDelay;
    private float m_Tracker;

    /// <summary>Whether twinkles come by themselves.</summary>
    public bool IsPlaying { get; set; }

    /// <summary>The remainder, made non-negative; the index itself where there is nothing to count.</summary>
    public static int WrapIndex(int index, int count) => count == 0 ? index : Cells.WrapIndex(index, count);

    /// <summary>Lets twinkles come by themselves.</summary>
    public void StartParticles() => IsPlaying = true;

    /// <summary>Lets no more come by themselves.</summary>
    public void StopParticles() => IsPlaying = false;

    /// <summary>Gathers the spawn points, and makes the pool if there is none yet.</summary>
    public void Init()
    {
        if (m_IsInitialized) return;
        if (!m_HasPool) BuildPool();
        m_StoredPositions = m_PositionParent is null ? [] : [.. m_PositionParent.Children];
        m_StoredPositionIndices = new(m_StoredPositions.Length);
        SetDelay();
        m_IsInitialized = true;
    }

    /// <summary>Stops everything until the next <see cref="Init"/>; the pool is kept.</summary>
    public void Cleanup()
    {
        StopAllRoutines();
        m_IsInitialized = m_IsBursting = IsPlaying = false;
    }

    /// <summary>Shows several twinkles in a row, at most one for each spawn point, unless a burst is running.</summary>
    public void Burst(int burstSize, float timeBetweenParticles)
    {
        if (m_IsInitialized && !m_IsBursting) StartRoutine(RunBurst(Math.Min(burstSize, m_StoredPositions.Length), timeBetweenParticles));
    }

    /// <summary>Shows one twinkle, if one is free.</summary>
    public void SpawnParticle()
    {
        if (m_StoredPositionIndices is { Count: > 0 } bag && m_ParticlePool.TryDequeue(out var particle))
            particle.ShowParticle(m_StoredPositions[bag.Advance()]);
    }

    /// <summary>Draws the pause before the next twinkle.</summary>
    public void SetDelay() => m_CurrentDelay = Dice.Range(m_DelayBetweenParticles.X, m_DelayBetweenParticles.Y);

    /// <summary>Takes back a twinkle that has ended.</summary>
    public void PoolParticle(ShimmerParticle particle)
    {
        if (!m_ParticlePool.Contains(particle)) m_ParticlePool.Enqueue(particle);
    }

    protected override void OnEnabled()
    {
        if (!m_PlayOnAwake) return;
        Init();
        IsPlaying = true;
    }

    protected override void OnDisabled() => Cleanup();

    protected override void OnFrame()
    {
        if (!m_IsInitialized || !IsPlaying || (m_Tracker += FrameClock.Delta) <= m_CurrentDelay) return;
        SetDelay();
        SpawnParticle();
        m_Tracker = 0f;
    }

    private void BuildPool()
    {
        m_HasPool = true;
        for (var i = 0; i < 2 * m_NumberOfParticles && ParticleTemplates.Count > 0; i++)
        {
            var particle = ParticleTemplates[WrapIndex(i, ParticleTemplates.Count)].Clone(m_ParticleParent ?? Transform);
            particle.Object.Name += $"_{i:00}";
            particle.Init();
            particle.OnParticleHidden += PoolParticle;
            particle.HideParticle();
        }
    }

    private IEnumerator RunBurst(int count, float pause)
    {
        m_IsBursting = true;
        for (var i = 0; i < count; i++)
        {
            if (i > 0) yield return Wait.Seconds(pause);
            SpawnParticle();
        }

        m_IsBursting = false;
    }
}
