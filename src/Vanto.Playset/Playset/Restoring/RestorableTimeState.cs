using VantoPlayset.Time;

namespace VantoPlayset.Scene.Restoring;

/// <summary>Restores day or night, at the end of the frame, when the restored pieces listen too.</summary>
public sealed class RestorableTimeState : RestorableObject
{
    [Authored] internal TimeStateManager? m_TimeStateManager;

    /// <summary>Who knows the time.</summary>
    public TimeStateManager? TimeStateManager { get => m_TimeStateManager.OrNull(); set => m_TimeStateManager = value; }

    public override object SaveState() => new RestoreData(TimeStateManager?.TimeState ?? TimeState.Day);

    public override void RestoreState(object? savedData) => StartRoutine(RestoreAtEndOfFrame(savedData));

    private IEnumerator RestoreAtEndOfFrame(object? savedData)
    {
        yield return Wait.EndOfFrame;
        if (savedData is not RestoreData data || TimeStateManager is not { } manager) yield break;
        manager.SetTime(data.TimeState);

        // Night had fallen before: the scene must not open in sunshine.
        foreach (var listener in manager.Listeners) (listener as FadingTimeStateListener)?.FinishFade();
    }

    /// <summary>The time's record.</summary>
    public sealed record RestoreData(TimeState TimeState);
}
