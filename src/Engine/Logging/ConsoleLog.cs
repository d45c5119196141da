using System.IO;

namespace Engine;

/// <summary>Writes the log to the console until it is disposed; warnings and errors begin with "warning:" and "error:".</summary>
public sealed class ConsoleLog : IDisposable
{
    private readonly string m_Origin;

    /// <summary>Begins to listen.</summary>
    /// <param name="origin">What stands before those two words, for tools that want to know who speaks.</param>
    public ConsoleLog(string origin = "")
    {
        m_Origin = origin;
        Log.Logged += Write;
    }

    /// <summary>Says which plain entries and warnings are written; without it, all. Errors always are.</summary>
    public Func<string, LogType, bool>? Filter { get; init; }

    /// <summary>Whether an error or exception has been logged.</summary>
    public bool HasErrors { get; private set; }

    public void Dispose() => Log.Logged -= Write;

    private void Write(string text, string stack, LogType type)
    {
        if (type is LogType.Log or LogType.Warning && Filter?.Invoke(text, type) == false) return;
        HasErrors |= type is not (LogType.Log or LogType.Warning);
        try
        {
            if (type == LogType.Log) Console.WriteLine(text);
            else Console.Error.WriteLine($"{m_Origin}{(type == LogType.Warning ? "warning" : "error")}: {text}\n{stack}".TrimEnd());
        }
        catch (IOException)
        {
            // The terminal may have been closed, and the game still has to save.
        }
    }
}
