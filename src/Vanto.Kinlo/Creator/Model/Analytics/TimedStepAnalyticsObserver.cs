using VantoKinlo.Creator.Views;

namespace VantoKinlo.Creator.Analytics;

/// <summary>An observer of any step view, which reports how long that was in place over all visits.</summary>
public abstract class TimedStepAnalyticsObserver : StepAnalyticsObserver
{
    [Authored] internal Component? m_View;

    /// <summary>The property that holds the seconds.</summary>
    public string StepDurationPropertyName => GetDurationPropertyName(m_StepName);

    private protected override ICharacterCreatorStepView? View => m_View.As<ICharacterCreatorStepView>();

    protected override void OnAuthored()
    {
        base.OnAuthored();
        m_View = this.GetInChildren<ICharacterCreatorStepView>(includeInactive: true) as Component;
    }

    private protected override void Report(Dictionary<string, object?> eventInfo) => eventInfo[StepDurationPropertyName] = TotalTimeInView;
}
