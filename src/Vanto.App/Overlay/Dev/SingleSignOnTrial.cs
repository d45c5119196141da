namespace VantoStore.Dev;

/// <summary>Onboarding as a title with single sign-on would derive it: tries another app's sign-in, then welcomes a known parent.</summary>
internal sealed class SingleSignOnTrial : OnboardingCoordinator
{
    protected override IEnumerator RunImpl()
    {
        // Most developers' machines have no shared sign-in, which is not worth the error that a title would log.
        yield return RunAccountSingleSignOnData(SingleSignOnProductLine, SingleSignOnClientId, OnAccountSingleSignOnGetDataComplete, null);
        Run(CreateKnownUserGetStartedCoordinator(OnAccountGetStartedComplete));
    }
}
