namespace Engine;

/// <summary>Calls foreign code so that an exception is logged and costs only the handler that threw it.</summary>
public static class Guarded
{
    /// <summary>Calls each handler of an event in turn.</summary>
    public static void Run(Action? handlers)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers)) Run(static handler => handler(), handler);
    }

    /// <summary>Calls each handler of an event in turn, with an argument.</summary>
    public static void Run<T>(Action<T>? handlers, T argument)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            try
            {
                handler(argument);
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
        }
    }

    /// <summary>Hands each handler of an event of any shape in turn to a function that calls it.</summary>
    public static void RunEach<THandler>(THandler? handlers, Action<THandler> call) where THandler : Delegate
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers)) Run(call, handler);
    }
}
