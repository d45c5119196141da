/*
 * Records the name of the voice picked while the voice step is showing, and reports it without a
 * duration, since it derives directly from StepAnalyticsObserver rather than from the timed
 * observer.
 */
using VantoKinlo.Creator.Views;

namespace VantoKinlo.Creator.Analytics;

/// <summary>Adds the voice last chosen to the exit event.</summary>
public sealed class VoiceStepAnalyticsObserver : StepAnalyticsObserver
{
    [Authored] internal VoiceStepView? m_VoiceStepView;
    [Authored] internal VoiceSubcontroller? m_VoiceSubcontroller;

    /// <summary>The property that holds the choice.</summary>
    public string StepChoicePropertyName => GetChoicePropertyName(m_StepName);

    private protected override ICharacterCreatorStepView? View => m_VoiceStepView.OrNull();

    private string? ChoiceName { get; set; }

    protected override void OnAuthored()
    {
        base.OnAuthored();
        // The base method leaves the priority alone, so this observer gets 1 where others keep the
        // default of 0 unless authored otherwise.
        m_DecorateEventInfoPriority = 1;
    }

    private protected override void Subscribe() => m_VoiceStepView?.VoiceOptionDidChange += OnVoiceOptionDidChange;

    private protected override void Unsubscribe() => m_VoiceStepView?.VoiceOptionDidChange -= OnVoiceOptionDidChange;

    private protected override void Report(Dictionary<string, object?> eventInfo) => eventInfo[StepChoicePropertyName] = ChoiceName;

    private void OnVoiceOptionDidChange(ICharacterCreatorStepView view, int index)
    {
        // An index without a voice is recorded as "none"; once the subcontroller is gone, the
        // earlier name stays.
        if (m_VoiceSubcontroller.IsAlive()) ChoiceName = m_VoiceSubcontroller.GetVoiceInfo(index)?.Name ?? NoChoice;
    }
}
