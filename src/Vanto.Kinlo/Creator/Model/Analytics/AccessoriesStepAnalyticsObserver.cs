using VantoKinlo.Creator.Outfits;

namespace VantoKinlo.Creator.Analytics;

/// <summary>Reports the time spent among the accessories, and what was last chosen in each of their two lists.</summary>
public sealed class AccessoriesStepAnalyticsObserver : TimedStepAnalyticsObserver
{
    [Authored] internal AccessoriesStepController? m_AccessoriesStepController;
    [Authored] internal OutfitStepSubcontroller? m_LeftSubcontroller;
    [Authored] internal OutfitStepSubcontroller? m_RightSubcontroller;

    /// <summary>The property that holds the choice in the left list.</summary>
    public string StepLeftChoicePropertyName => GetLeftChoicePropertyName(m_StepName);

    /// <summary>The property that holds the choice in the right list.</summary>
    public string StepRightChoicePropertyName => GetRightChoicePropertyName(m_StepName);

    private string? LeftChoiceName { get; set; }

    private string? RightChoiceName { get; set; }

    /// <summary>The property that holds the choice in a step's left list.</summary>
    public static string GetLeftChoicePropertyName(string? stepName) => GetPropertyName(stepName, "Left Choice");

    /// <summary>The property that holds the choice in a step's right list.</summary>
    public static string GetRightChoicePropertyName(string? stepName) => GetPropertyName(stepName, "Right Choice");

    private protected override void Subscribe() => m_AccessoriesStepController?.AccessoryOptionDidChange += OnAccessoryOptionDidChange;

    private protected override void Unsubscribe() => m_AccessoriesStepController?.AccessoryOptionDidChange -= OnAccessoryOptionDidChange;

    private protected override void Report(Dictionary<string, object?> eventInfo)
    {
        base.Report(eventInfo);
        eventInfo[StepLeftChoicePropertyName] = LeftChoiceName;
        eventInfo[StepRightChoicePropertyName] = RightChoiceName;
    }

    private void OnAccessoryOptionDidChange(OutfitStepSubcontroller list, IOutfit? outfit)
    {
        if (outfit is null) return;
        if (list == m_LeftSubcontroller) LeftChoiceName = outfit.Name;
        if (list == m_RightSubcontroller) RightChoiceName = outfit.Name;
    }
}
