/*
 * Remembers the name of the last outfit, mount or rig that the character creator was about to
 * apply while this step's view was showing. The base class calls Subscribe and Unsubscribe as the
 * view comes and goes, so choices made in other steps are not recorded here. The name stays null,
 * and is reported so, until a first choice is made.
 */
using VantoKinlo.Content;
using VantoKinlo.Creator.Outfits;

namespace VantoKinlo.Creator.Analytics;

/// <summary>Reports the time spent in a step, and the outfit, mount or body last chosen there.</summary>
public sealed class CreatorStepAnalyticsObserver : TimedStepAnalyticsObserver
{
    [Authored] internal CharacterCreatorController? m_CharacterCreator;

    /// <summary>The property that holds the choice.</summary>
    public string StepChoicePropertyName => GetChoicePropertyName(m_StepName);

    private string? ChoiceName { get; set; }

    private protected override void Subscribe()
    {
        if (m_CharacterCreator is not { } creator) return;
        creator.WillApplyOutfit += OnWillApplyOutfit;
        creator.WillApplyMount += OnWillApplyPart;
        creator.WillApplyRig += OnWillApplyPart;
    }

    private protected override void Unsubscribe()
    {
        if (m_CharacterCreator is not { } creator) return;
        creator.WillApplyOutfit -= OnWillApplyOutfit;
        creator.WillApplyMount -= OnWillApplyPart;
        creator.WillApplyRig -= OnWillApplyPart;
    }

    private protected override void Report(Dictionary<string, object?> eventInfo)
    {
        base.Report(eventInfo);
        eventInfo[StepChoicePropertyName] = ChoiceName;
    }

    private void OnWillApplyOutfit(KinloCharacterDefinition definition, IOutfit outfit) => ChoiceName = outfit.Name;

    private void OnWillApplyPart(KinloCharacterDefinition definition, string? partId)
    {
        // An empty id is a deliberate choice of nothing, reported as "none". Otherwise the name
        // arrives when the load calls back, and a load that yields nothing keeps the earlier name.
        if (string.IsNullOrEmpty(partId)) ChoiceName = NoChoice;
        else KinloAssetCatalog.Load<SceneObject>(partId, template => ChoiceName = template?.Name ?? ChoiceName);
    }
}
