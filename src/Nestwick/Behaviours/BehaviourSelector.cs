using VantoPlayset.Rigs.Behaviours;

namespace Nestwick.Rigs.Behaviours;

/// <summary>Runs one of several behaviours, and another after each deactivation.</summary>
public sealed class BehaviourSelector : RigBehaviour
{
    [Authored] internal BehaviourSelectorMode m_SelectorMode;
    [Authored] internal Component?[] m_Behaviours = [];

    /// <summary>Whether the next one is the next in the list or any other.</summary>
    public enum BehaviourSelectorMode { Cycle = 0, Random = 1 }

    /// <summary>The number of the one that was picked last; -1 at first.</summary>
    public int BehaviourIndex { get; set; } = -1;

    /// <summary>The one that runs, if any.</summary>
    public IRigBehaviour? Behaviour { get; private set; }

    public override void Activate() => (Behaviour ??= Pick())?.Activate();

    public override void Deactivate()
    {
        Behaviour?.Deactivate();
        Behaviour = null;
    }

    public override void UpdateBehaviour() => Behaviour?.UpdateBehaviour();

    private IRigBehaviour? Pick()
    {
        var count = m_Behaviours.Length;
        if (count == 0) return null;

        var step = m_SelectorMode == BehaviourSelectorMode.Random && count > 1 ? Dice.Range(1, count) : 1;
        BehaviourIndex = (BehaviourIndex + step) % count;
        return m_Behaviours[BehaviourIndex].As<IRigBehaviour>();
    }
}
