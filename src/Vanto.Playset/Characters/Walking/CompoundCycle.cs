using VantoUtils;

namespace VantoPlayset.Walking;

/// <summary>Moves the cycles on its direct children along with its own phase, the short way round and each at its own speed.</summary>
public sealed class CompoundCycle : BlendedCycle
{
    private OrderedDictionary<ICycle, CycleSpeedScale?>? m_Cycles;
    private float m_PreviousPhase;

    /// <summary>The cycles that there were when first asked, with their speeds.</summary>
    public OrderedDictionary<ICycle, CycleSpeedScale?> Cycles => m_Cycles ??= GetCyclesInDirectChildren();

    /// <summary>Looks for the cycles and their speeds.</summary>
    public OrderedDictionary<ICycle, CycleSpeedScale?> GetCyclesInDirectChildren()
    {
        OrderedDictionary<ICycle, CycleSpeedScale?> cycles = [];
        foreach (var child in Transform.Children)
        {
            foreach (var cycle in child.Object.GetAll<ICycle>()) cycles[cycle] = child.Object.Get<CycleSpeedScale>();
        }

        return cycles;
    }

    /// <summary>How many steps a cycle takes for each of the compound's.</summary>
    public float GetSpeedScale(ICycle cycle) => Cycles.TryGetValue(cycle, out var scale) && scale.IsAlive() ? scale.SpeedScale : 1f;

    private protected override void Pose()
    {
        var delta = MathUtil.WrappedPeriodic(m_Phase - m_PreviousPhase, 1f);
        foreach (var (cycle, scale) in Cycles) cycle.Phase += delta * (scale.OrNull()?.SpeedScale ?? 1f);
        m_PreviousPhase = m_Phase;
    }

    private protected override void ShowBlend()
    {
        foreach (var (cycle, _) in Cycles) (cycle as IBlend)?.Blend = Blend;
    }
}
