using VantoCore;

namespace VantoApp;

/// <summary>Runs delayed calls, whatever becomes of the scene meanwhile.</summary>
public sealed class AppRoutineRunner : AppSingleton<AppRoutineRunner>
{
    /// <summary>Calls something after a tenth of a second.</summary>
    public static void Delay(Action? action) => DelayForSeconds(0.1f, action);

    /// <summary>Calls something after some seconds.</summary>
    public static void DelayForSeconds(float seconds, Action? action) => Instance?.StartRoutine(WaitAndCall(seconds, action));

    private static IEnumerator WaitAndCall(float seconds, Action? action)
    {
        yield return Wait.Seconds(seconds);
        action?.Invoke();
    }
}
