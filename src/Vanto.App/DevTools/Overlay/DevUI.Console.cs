namespace VantoDebug;

// Only the pending queue is shared between threads; the console and the toasts belong to the main one.
public sealed partial class DevUI
{
    private readonly Queue<ConsoleMessage> m_PendingMessages = new();
    private readonly Queue<ConsoleMessage> m_ConsoleMessages = new();
    private readonly List<ConsoleMessage> m_ToastMessages = [];

    /// <summary>How many messages the console keeps, and how many may wait to get into it.</summary>
    public int MaxConsoleMessages { get; set => field = Math.Max(value, 0); } = 500;

    /// <summary>The console, oldest first.</summary>
    public IReadOnlyCollection<ConsoleMessage> ConsoleMessages => m_ConsoleMessages;

    /// <summary>The messages of the last ten seconds that ask for attention, oldest first.</summary>
    public IReadOnlyList<ConsoleMessage> ToastMessages => m_ToastMessages;

    /// <summary>A copy of the console, oldest first.</summary>
    public ConsoleMessage[] ConsoleMessagesCopy() => [.. m_ConsoleMessages];

    /// <summary>Hands a message to the console, from any thread, without logging it; it arrives with the next update.</summary>
    public void AddToConsole(LogType type, string text, object? context, bool forceToast = false)
    {
        var message = new ConsoleMessage(type, text, context, forceToast);
        lock (m_PendingMessages)
        {
            m_PendingMessages.Enqueue(message);
            Trim(m_PendingMessages);
        }
    }

    public void LogFormat(LogType type, object? context, string format, params object?[] arguments)
    {
        AddToConsole(type, Log.Format(format, arguments).Trim(), context);
        m_DefaultLogHandler?.LogFormat(type, context, format, arguments);
    }

    public void LogException(Exception exception, object? context)
    {
        AddToConsole(LogType.Exception, exception.ToString(), context);
        m_DefaultLogHandler?.LogException(exception, context);
    }

    /// <summary>Logs a JSON text, with its braces doubled, as the one argument of a format.</summary>
    public void LogJson(LogType type, object? context, string format, string json) =>
        LogFormat(type, context, format, json.Replace("{}", "{ }").Replace("{", "{{").Replace("}", "}}"));

    /// <summary>Empties the console; what waits to get into it, and the toasts, stay.</summary>
    internal void ClearConsole() => m_ConsoleMessages.Clear();

    private void UpdateConsole()
    {
        lock (m_PendingMessages)
        {
            while (m_PendingMessages.TryDequeue(out var message))
            {
                m_ConsoleMessages.Enqueue(message);
                if (message.ForceToast || IsToastable(message)) m_ToastMessages.Add(message);
            }
        }

        Trim(m_ConsoleMessages);
        m_ToastMessages.RemoveAll(static toast => toast.Age > Toasts.Seconds);
    }

    private void Trim(Queue<ConsoleMessage> messages)
    {
        while (messages.Count > MaxConsoleMessages) messages.Dequeue();
    }

    /// <summary>One line of the console. It never keeps its context alive.</summary>
    public readonly struct ConsoleMessage(LogType logType, string message, object? context, bool forceToast = false)
    {
        private readonly WeakReference? m_Context = context is null ? null : new(context);

        /// <summary>The text.</summary>
        public string Message => message;

        /// <summary>What kind of message it is.</summary>
        public LogType LogType => logType;

        /// <summary>Whether it is a toast whatever the groups say.</summary>
        public bool ForceToast => forceToast;

        /// <summary>What it was logged with; null once that is gone.</summary>
        public object? Context => m_Context?.Target.OrNull();

        /// <summary>The game's time when it was made.</summary>
        public float Time { get; } = FrameClock.Time;

        /// <summary>The seconds since then.</summary>
        public float Age => FrameClock.Time - Time;
    }
}
