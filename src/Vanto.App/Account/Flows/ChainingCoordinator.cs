namespace VantoStore;

/// <summary>A flow of the account that opens other flows, the parental gate among them.</summary>
public abstract class ChainingCoordinator : AccountCoordinator
{
    /// <summary>The parent's account.</summary>
    protected IAccountModel Account => StoreModel?.Account ?? throw new InvalidOperationException("The overlay has no store model.");

    /// <summary>Makes a flow and sets it up.</summary>
    protected T? Create<T>(string? context, Action<T> setUp) where T : Coordinator
    {
        var flow = StoreFactory?.CreateCoordinator<T>(context);
        if (flow is not null) setUp(flow);
        return flow;
    }

    /// <summary>Queues a flow, if there is one. Its first view takes the place of the top one.</summary>
    protected void Run(Coordinator? flow)
    {
        if (flow is not null) CoordinatorRunner?.RunNext(flow);
    }

    /// <summary>The view to show while the service is asked.</summary>
    protected virtual IViewLoader? CreateActivityIndicator() => LoaderOf<ActivityIndicatorConnectingView>();

    /// <summary>The parental gate.</summary>
    protected virtual ParentalLockCoordinator? CreateParentalLockCoordinator(
        string? context, Action? passAction, Action? failAction, Action? cancelAction) => Create<ParentalLockCoordinator>(context, gate =>
    {
        gate.PassAction = passAction;
        gate.FailAction = failAction;
        gate.CancelAction = cancelAction;
    });

    /// <summary>Opens the gate, which lets through at once whoever has passed it since the overlay opened.</summary>
    protected virtual void RunParentalLock(string? context, Action? passAction, Action? failAction, Action? cancelAction) =>
        Run(CreateParentalLockCoordinator(context, passAction, failAction, cancelAction));

    /// <summary>The flow that writes to support.</summary>
    protected virtual AccountContactUsCoordinator? CreateContactUsCoordinator(
        Action? closeAction, AccountContactUsForm.ForceOpenView forceOpenView, AccountContactUsForm.IssueType issueType) =>
        Create<AccountContactUsCoordinator>(null, flow =>
        {
            flow.CloseAction = closeAction;
            flow.ForceOpenView = forceOpenView;
            flow.ForceOpenIssueType = issueType;
        });

    /// <summary>Reports an action together with whether a parent is signed in.</summary>
    protected void TrackWithAccountStatus(string eventName, string action) => StoreAnalytics.TrackEvent(
        eventName, new() { ["AccountStatus"] = Account.IsUserSignedIn ? "Logged in" : "Logged Out", ["Action"] = action });
}
