/*
 * Asks a server for the newest app version, and keeps the last version text it was given in the
 * preferences. DefineFlow hands back an operation at once; the Ask routine fills that same object
 * later, while the caller watches its KeepWaiting and State. A MockFlow completes the operation
 * without a request.
 */
using VantoPlatform;

namespace VantoStore;

/// <summary>Gets the newest version from the address in the <see cref="ServiceSettings"/>; without one, asking fails.</summary>
public sealed class ConfigModel : IConfigModel
{
    /// <summary>The activity view cannot be left meanwhile.</summary>
    private const float TimeoutSeconds = 15f;

    /// <summary>An answer that a developer has picked in place of the server's.</summary>
    public UpdateVersionFlow? MockFlow { get; set; }

    public string? LastUpdateVersionDisplayed
    {
        get => Preferences.Has(Key) ? Preferences.GetText(Key) : null;
        set
        {
            // Null and empty text both delete the entry, so the next read gives null.
            if (string.IsNullOrEmpty(value)) Preferences.Delete(Key);
            else Preferences.SetText(Key, value);
        }
    }

    private static string Key => AppPrefsUtil.AppendAppPrefsPrefix("{0}.Config.LastUpdateVersionDisplayed");

    public IDefineFlowOperation DefineFlow()
    {
        var operation = new Operation { UpdateVersionFlow = MockFlow, KeepWaiting = MockFlow is null };
        // Without a runner no routine would end the wait, so it ends here; as no version is set,
        // State reads Error.
        if (operation.KeepWaiting && StoreTaskRunner.Start(Ask(operation)) is null) operation.KeepWaiting = false;
        return operation;
    }

    public void ClearData() => LastUpdateVersionDisplayed = null;

    private static IEnumerator Ask(Operation operation)
    {
        using var call = new WebCall(ServiceSettings.Current.UpdateAddress) { TimeoutSeconds = TimeoutSeconds };
        yield return call.Send();

        var error = call.Error;
        try
        {
            // A negative number, such as a major of -1, makes the Version constructor throw
            // ArgumentOutOfRangeException; it is caught below so that the wait still ends.
            if (error is null) operation.UpdateVersionFlow = new(PlainJson.Read<UpdateVersionFlow.Json>(call.Text));
        }
        catch (Exception exception) when (exception is FormatException or ArgumentOutOfRangeException)
        {
            error = "The reply names no version";
        }

        // Comes after the version is set, because State turns to Complete or Error as soon as this
        // is false.
        operation.KeepWaiting = false;
        if (error is not null) Log.Warning($"Could not learn the newest version. {error}", StoreContext.Store);
    }

    private sealed class Operation : IDefineFlowOperation
    {
        public bool KeepWaiting { get; set; }

        public UpdateVersionFlow? UpdateVersionFlow { get; set; }

        public DefineFlowOperationState State => KeepWaiting ? DefineFlowOperationState.Running
            : UpdateVersionFlow is null ? DefineFlowOperationState.Error : DefineFlowOperationState.Complete;
    }
}
