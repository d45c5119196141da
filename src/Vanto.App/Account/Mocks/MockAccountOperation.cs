namespace VantoStore;

/// <summary>An operation that asks nobody, and ends after a moment in the outcome that its preset names.</summary>
public class MockAccountOperation() : AccountOperation(new MockAccountWebServerConfig())
{
    /// <summary>What the mocks take for a good token.</summary>
    internal const string Token = "valid";

    /// <summary>The address of the made-up parent.</summary>
    internal const string Email = "parent@example.com";

    /// <summary>A task that never ends.</summary>
    public static IEnumerator RunUntilExpires()
    {
        while (true) yield return null;
    }

    /// <summary>One that runs into its time limit.</summary>
    private protected static T Endless<T>() where T : MockAccountOperation, new()
    {
        var operation = new T();
        operation.RunOperation(RunUntilExpires());
        return operation;
    }

    /// <summary>One that ends after a tenth of a second, with an error or none, and with whatever else that brings.</summary>
    private protected static T Ending<T>(AccountOperationError error, Action<T>? effect = null, Action<Action>? delay = null)
        where T : MockAccountOperation, new()
    {
        var operation = new T { State = AccountOperationState.Running };
        (delay ?? WebServiceTaskRunner.Delay)(() =>
        {
            operation.End(error);
            effect?.Invoke(operation);
        });
        return operation;
    }
}
