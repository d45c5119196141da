using System.Globalization;

namespace Engine;

/// <summary>The game's log. The context of an entry is whatever it is about, and groups it in the console.</summary>
public static class Log
{
    private static readonly Publisher s_Publisher = new();

    [ThreadStatic] private static bool s_IsPublishing;

    /// <summary>Raised on the logging thread for each entry that reaches the end of the handler chain: text, stack trace, type.</summary>
    public static event Action<string, string, LogType>? Logged;

    /// <summary>The handler that entries go to first; one that replaces it should pass them on to the one it found.</summary>
    public static ILogHandler Handler { get; set; } = s_Publisher;

    /// <summary>Logs something worth knowing.</summary>
    public static void Info(string message, object? context = null) => Handler.LogFormat(LogType.Log, context, "{0}", message);

    /// <summary>Logs something odd that the game works around.</summary>
    public static void Warning(string message, object? context = null) => Handler.LogFormat(LogType.Warning, context, "{0}", message);

    /// <summary>Logs something that failed.</summary>
    public static void Error(string message, object? context = null) => Handler.LogFormat(LogType.Error, context, "{0}", message);

    /// <summary>Logs an exception with its stack. It never throws: every guarded call ends here.</summary>
    public static void Exception(Exception exception, object? context = null)
    {
        try
        {
            Handler.LogException(exception, context);
        }
        catch (Exception failure)
        {
            s_Publisher.LogException(exception, context);
            s_Publisher.LogException(failure, Handler);
        }
    }

    /// <summary>Fills in a composite format; one that does not fit its arguments is returned as it stands.</summary>
    public static string Format(string format, params object?[] arguments)
    {
        try
        {
            return string.Format(CultureInfo.InvariantCulture, format, arguments);
        }
        catch (FormatException)
        {
            return format;
        }
    }

    private static void Publish(string text, string stack, LogType type)
    {
        // What a listener logs or throws must not come round to the listeners again.
        if (s_IsPublishing) return;
        s_IsPublishing = true;
        foreach (var listener in Delegate.EnumerateInvocationList(Logged))
        {
            try
            {
                listener(text, stack, type);
            }
            catch (Exception exception)
            {
                Console.Error.WriteLine($"A log listener failed: {exception}");
            }
        }

        s_IsPublishing = false;
    }

    private sealed class Publisher : ILogHandler
    {
        public void LogFormat(LogType type, object? context, string format, params object?[] arguments) =>
            Publish(Format(format, arguments), "", type);

        public void LogException(Exception exception, object? context) => Publish(
            $"{exception.GetType().Name}: {exception.Message}",
            exception.InnerException is { } inner ? $"{exception.StackTrace}\n ---> {inner}" : exception.StackTrace ?? "",
            LogType.Exception);
    }
}
