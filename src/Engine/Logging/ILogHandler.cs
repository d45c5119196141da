namespace Engine;

/// <summary>Receives everything that is logged, from any thread.</summary>
public interface ILogHandler
{
    /// <summary>Takes a message as a composite format with its arguments.</summary>
    void LogFormat(LogType type, object? context, string format, params object?[] arguments);

    /// <summary>Takes an exception.</summary>
    void LogException(Exception exception, object? context);
}
