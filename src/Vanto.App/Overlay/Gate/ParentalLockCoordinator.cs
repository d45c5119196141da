namespace VantoStore;

/// <summary>The flow that keeps children from what is for parents. Its view stays until a callback replaces or closes it.</summary>
public class ParentalLockCoordinator : Coordinator
{
    private static readonly PerRun<bool> s_HasPassed = new();
    private static readonly PerRun<Action?> s_Passed = new();

    /// <summary>Raised each time a gate is passed through its view.</summary>
    public static event Action? ParentalLockPassedAction { add => s_Passed.Value += value; remove => s_Passed.Value -= value; }

    /// <summary>Whether a gate was passed since the overlay opened or the title was last shown; further gates are then skipped.</summary>
    public static bool HasPassedParentalLock { get => s_HasPassed.Value; set => s_HasPassed.Value = value; }

    /// <summary>Whether the gate shows even if one has been passed.</summary>
    public bool IsForced { get; set; }

    /// <summary>Runs for an adult.</summary>
    public Action? PassAction { get; set; }

    /// <summary>Runs when the gate is cancelled or times out.</summary>
    public Action? CancelAction { get; set; }

    /// <summary>Runs after each wrong answer.</summary>
    public Action? FailAction { get; set; }

    protected override IEnumerator RunImpl()
    {
        RunParentalLock();
        yield break;
    }

    /// <summary>The gate is not shown, as one has been passed.</summary>
    protected virtual void OnParentalLockSkip() => OnParentalLockPass();

    /// <summary>The gate was passed or skipped.</summary>
    protected virtual void OnParentalLockPass() => PassAction?.Invoke();

    /// <summary>The gate was cancelled.</summary>
    protected virtual void OnParentalLockCancel() => CancelAction?.Invoke();

    /// <summary>The answer was wrong.</summary>
    protected virtual void OnParentalLockFail() => FailAction?.Invoke();

    /// <summary>Nobody touched the gate for too long.</summary>
    protected virtual void OnParentalLockTimeout() => CancelAction?.Invoke();

    private void RunParentalLock()
    {
        if (HasPassedParentalLock && !IsForced)
        {
            OnParentalLockSkip();
            return;
        }

        ShowView<ParentalLockView>(view =>
        {
            view.PassAction = Reporting("Yes", Pass);
            view.CancelAction = Reporting("No", OnParentalLockCancel);
            view.TimeoutAction = Reporting("No", OnParentalLockTimeout);
            view.FailAction = OnParentalLockFail;
        });
    }

    private void Pass()
    {
        HasPassedParentalLock = true;
        Guarded.Run(s_Passed.Value);
        OnParentalLockPass();
    }

    private Action Reporting(string status, Action outcome) => () =>
    {
        StoreAnalytics.TrackEvent(StoreAnalytics.ParentalLockResult, new() { ["Action"] = Context, ["Status"] = status });
        outcome();
    };
}
