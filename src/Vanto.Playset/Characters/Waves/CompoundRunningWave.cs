namespace VantoPlayset.PeriodicMotion;

/// <summary>The sum or the product of the waves on its direct children.</summary>
public sealed class CompoundRunningWave : Component, IRunningWave
{
    /// <summary>How the members are combined.</summary>
    [Authored] public Operation OperationType;

    private readonly List<IRunningWave> m_RunningWaves = [];

    /// <summary>The ways to combine waves.</summary>
    public enum Operation { Add = 0, Multiply = 1 }

    /// <summary>The members; as long as there are none, they are looked for at each read.</summary>
    public List<IRunningWave> RunningWaves
    {
        get
        {
            if (m_RunningWaves.Count > 0) return m_RunningWaves;

            foreach (var child in Transform.Children)
            {
                foreach (var component in child.Object.Components)
                {
                    if (component is IRunningWave wave) m_RunningWaves.Add(wave);
                }
            }

            return m_RunningWaves;
        }
    }

    public void Advance()
    {
        foreach (var wave in RunningWaves) wave.Advance();
    }

    public float Evaluate()
    {
        if (RunningWaves.Count == 0 || OperationType is not (Operation.Add or Operation.Multiply)) return 0f;

        var value = OperationType == Operation.Add ? 0f : 1f;
        foreach (var wave in RunningWaves) value = OperationType == Operation.Add ? value + wave.Evaluate() : value * wave.Evaluate();
        return value;
    }
}
