namespace VantoStore;

/// <summary>The flow that asks whether to go on with the account that another app has shared.</summary>
public class AccountSingleSignOnConfirmationCoordinator : ChainingCoordinator
{
    /// <summary>What going back does.</summary>
    public Action? BackAction { get; set; }

    /// <summary>Runs for a yes; taking over the tokens is up to it.</summary>
    public Action? ContinueAction { get; set; }

    /// <summary>Runs for a no.</summary>
    public Action? DifferentAccountAction { get; set; }

    protected override IEnumerator RunImpl()
    {
        StoreAnalytics.TrackEvent("Confirm Account Impression", new() { ["Context"] = Context });
        var question = LoaderOf<AccountSingleSignOnConfirmationView>(view =>
        {
            view.BackAction = () => Answer("Back", BackAction);
            view.PrimaryAction = () => Answer("Continue", ContinueAction);
            view.SecondaryAction = () => Answer("Different Account", DifferentAccountAction);
            view.AccountEmail = Account.SingleSignOnStatus.EmailAddress;
        });
        yield return OpenAsTask(question);
    }

    private static void Answer(string action, Action? callback)
    {
        if (callback is null) return;
        StoreAnalytics.TrackEvent("Confirm Account Result", new() { ["Action"] = action });
        callback();
    }
}
