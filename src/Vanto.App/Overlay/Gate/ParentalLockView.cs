namespace VantoStore;

/// <summary>What every kind of parental gate has: its four outcomes, the back key and the time-out.</summary>
[ReferenceableView]
public class ParentalLockView : AnimatedView
{
    private StoreParentalLockPrefs? m_Prefs;

    /// <summary>Runs for a right answer.</summary>
    public Action? PassAction { get; set; }

    /// <summary>Runs for the cancel button and the back key.</summary>
    public Action? CancelAction { get; set; }

    /// <summary>Runs for a wrong answer.</summary>
    public Action? FailAction { get; set; }

    /// <summary>Runs when nobody touched the screen for too long.</summary>
    public Action? TimeoutAction { get; set; }

    /// <summary>The seconds since a finger was on the screen.</summary>
    public float TimeSinceLastInput { get; private set; }

    /// <summary>Whether the time-out runs.</summary>
    public bool IsTimeoutActive { get; private set; }

    /// <inheritdoc cref="StoreParentalLockPrefs.TimeoutInSeconds"/>
    public float TimeoutInSeconds => Prefs.TimeoutInSeconds;

    private protected StoreParentalLockPrefs Prefs => m_Prefs ??= StorePrefs.Available?.StoreParentalLockPrefs ?? new();

    public override void OnEscapeButtonPressed()
    {
        IsTimeoutActive = false;
        Cancel();
    }

    public override void OnDidAppear(bool animated)
    {
        base.OnDidAppear(animated);
        IsTimeoutActive = true;
    }

    public override void OnWillDisappear(bool animated)
    {
        base.OnWillDisappear(animated);
        IsTimeoutActive = false;
    }

    /// <summary>Gives up.</summary>
    public virtual void Cancel() => InvokeIfNotBusy(CancelAction);

    /// <summary>Forgets what was entered.</summary>
    public virtual void Clear() { }

    /// <summary>Reports a wrong answer.</summary>
    public virtual void Fail() => InvokeIfNotBusy(FailAction);

    /// <summary>Reports a right answer.</summary>
    public virtual void Pass() => InvokeIfNotBusy(PassAction);

    /// <summary>Reports that nobody is there.</summary>
    public virtual void Timeout() => InvokeIfNotBusy(TimeoutAction);

    protected override void OnFrame()
    {
        if (!IsTimeoutActive) return;
        TimeSinceLastInput = Input.Pointers.IsEmpty ? TimeSinceLastInput + FrameClock.Delta : 0f;
        if (TimeoutInSeconds <= 0f || TimeSinceLastInput < TimeoutInSeconds) return;
        IsTimeoutActive = false;
        Timeout();
    }
}
