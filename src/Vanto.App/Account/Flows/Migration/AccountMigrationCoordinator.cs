namespace VantoStore;

/// <summary>The flow that invites a parent without an account to move to one, or insists on it.</summary>
public class AccountMigrationCoordinator : ChainingCoordinator
{
    private const string Forced = "Force Account Creation", Pitched = "Pitch Account Creation";

    /// <summary>Runs when a forced update is skipped.</summary>
    public Action? SkipAction { get; set; }

    /// <summary>Runs when the invitation is declined.</summary>
    public Action? CloseAction { get; set; }

    /// <summary>Runs when the parent has an account and wants to play.</summary>
    public Action? CompleteAction { get; set; }

    /// <summary>Whether the activity view shows before the invitation.</summary>
    public bool ShowActivityIndicator { get; set; }

    protected override IEnumerator RunImpl()
    {
        CoordinatorRunner?.RunNext(Migrate());
        yield break;
    }

    private static void TrackAnswer(string context, string status) =>
        StoreAnalytics.TrackEvent("New Account Pitch Result", new() { ["Context"] = context, ["Status"] = status });

    private IEnumerator Migrate()
    {
        if (ShowActivityIndicator) yield return OpenAsTask(CreateActivityIndicator());

        var isForced = Account.IsAccountCreationForced;
        TrackWithAccountStatus(OnboardingCoordinator.ResultEvent, isForced ? Forced : Pitched);
        if (isForced) RunForceAccountCreation();
        else RunPitchAccountCreation();
    }

    private void RunForceAccountCreation() => ShowView<AccountCreatePitchForcedView>(view => view.PrimaryAction = () =>
    {
        TrackAnswer("Forced Migration", "Yes");
        UpdateBehindGate(Forced, RunForceAccountCreation, () => SkipAction?.Invoke());
    });

    private void RunPitchAccountCreation() => ShowView<AccountCreatePitchView>(view =>
    {
        view.CloseAction = () =>
        {
            TrackAnswer("Not Forced", "No");
            CloseAction?.Invoke();
        };
        view.PrimaryAction = () =>
        {
            TrackAnswer("Not Forced", "Yes");
            UpdateBehindGate(Pitched, RunPitchAccountCreation, null);
        };
    });

    private void UpdateBehindGate(string context, Action back, Action? skip)
    {
        RunParentalLock(context, Update, null, back);

        void Update() => Run(Create<AccountUpdateCoordinator>(context, flow =>
        {
            flow.BackAction = back;
            flow.SkipAction = skip;
            flow.CompleteAction = () => CompleteAction?.Invoke();
        }));
    }
}
