namespace VantoPlayset.Toggles;

/// <summary>Shows exactly one of its object's children: the looks or states of one fixture.</summary>
public sealed class Toggle : Component
{
    [Authored] internal Modes m_Mode;
    [Authored] internal int m_StartingIndex;
    private int m_ActiveIndex;

    /// <summary>Raised after another child has become the active one.</summary>
    public event Action<Toggle>? DidToggle;

    /// <summary>Which child comes first, and which next.</summary>
    public enum Modes
    {
        /// <summary>In their order, round and round.</summary>
        Cycle,

        /// <summary>Any at first, then any other.</summary>
        Random,

        /// <summary>The starting one at first, then any other.</summary>
        RandomAfterStart,
    }

    /// <summary>The number of looks.</summary>
    public int ChildCount => Transform.ChildCount;

    /// <inheritdoc cref="Modes"/>
    public Modes Mode { get => m_Mode; set => m_Mode = value; }

    /// <summary>The child that is shown; a written index wraps round.</summary>
    public int ActiveIndex { get => m_ActiveIndex; set => SetActiveIndex(value, notifyDidToggle: true); }

    /// <summary>The child that is shown at the start and after a reset.</summary>
    public int StartingIndex { get => m_StartingIndex; set => m_StartingIndex = WrappedIndex(value); }

    /// <summary>Shows the next child, as the mode has it.</summary>
    [SceneCallable]
    public void ToggleNext()
    {
        if (ChildCount <= 0) return;
        if (m_Mode is Modes.Cycle) ActiveIndex++;
        else if (m_Mode is Modes.Random or Modes.RandomAfterStart) ActiveIndex = RandomChild(avoidRepeats: true);
    }

    /// <summary>Shows one child alone.</summary>
    public void SetActiveIndex(int value, bool notifyDidToggle)
    {
        var (previous, index) = (m_ActiveIndex, WrappedIndex(value));
        m_ActiveIndex = index;
        UpdateChildren();
        if (notifyDidToggle && index != previous) DidToggle?.Invoke(this);
    }

    /// <summary>Picks a child by chance; if asked to, another than the active one where there is a choice.</summary>
    public int RandomChild(bool avoidRepeats)
    {
        var index = Dice.Range(0, ChildCount);
        return avoidRepeats && index == m_ActiveIndex ? WrappedIndex(index + Dice.Range(1, ChildCount)) : index;
    }

    /// <summary>Brings any number into the range of the children; without children it is 0.</summary>
    public int WrappedIndex(int value) => ChildCount is > 0 and var count ? (value % count + count) % count : 0;

    /// <summary>Switches the active child on and all others off.</summary>
    public void UpdateChildren()
    {
        for (var i = 0; i < ChildCount; i++) Transform.GetChild(i).Object.SetActive(i == m_ActiveIndex);
    }

    protected override void OnFirstFrame() =>
        SetActiveIndex(m_Mode == Modes.Random ? RandomChild(avoidRepeats: false) : m_StartingIndex, notifyDidToggle: false);
}
