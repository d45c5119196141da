namespace VantoPlayset.Core;

/// <summary>Keeps a spring going for ever: it kicks it when enabled, and lets it be damped only while it has energy to spare.</summary>
/// <typeparam name="TSpring">The kind of spring.</typeparam>
public abstract class MinSpringEnergy<TSpring> : Component where TSpring : Component
{
    [Authored] internal TSpring? m_Spring;
    [Authored] internal float m_MinEnergy;
    [Authored] internal float m_Damping;

    /// <summary>The spring.</summary>
    public TSpring? Spring => m_Spring.OrNull();

    /// <summary>The spring's damping while it is above the minimum.</summary>
    public float Damping { get => m_Damping; set => m_Damping = value; }

    /// <summary>The energy of the swing; 0 without a spring or its body.</summary>
    public float Energy => Measure() ?? 0f;

    /// <summary>Whether there is energy to spare, or nothing to keep going.</summary>
    public bool IsAboveMinEnergy => Measure() is not { } energy || energy > m_MinEnergy;

    private protected float MissingSpeed => MathF.Sqrt(2f * MathF.Max(0f, m_MinEnergy - Energy));

    private protected float DueDamping => IsAboveMinEnergy ? m_Damping : 0f;

    private protected abstract float? Measure();
}
