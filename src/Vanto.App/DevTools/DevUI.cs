namespace VantoDebug;

/// <summary>The developer overlay. It stands in the log's chain of handlers and keeps a console of all that passes.</summary>
public sealed partial class DevUI : Component, ILogHandler
{
    private static readonly PerRun<DevUI?> s_Current = new();

    private ILogHandler? m_DefaultLogHandler;

    /// <summary>The overlay, if there is one.</summary>
    public static DevUI? Current => s_Current.Value.OrNull();

    /// <summary>The overlay; made whenever none is alive, even while the game quits.</summary>
    public static DevUI Instance => Current ?? new SceneObject(nameof(DevUI)).Add<DevUI>();

    /// <summary>Start-up hook: makes the overlay, so that the console misses nothing.</summary>
    public static void CreateDevUI() => _ = Instance;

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

    protected override void OnCreated()
    {
        (m_DefaultLogHandler, Log.Handler) = (Log.Handler, this);
        s_Current.Value = this;
        Object.KeepAcrossScenes();
        LoadConsoleMessageGroups();
        AddConsoleMessageGroup("Ungrouped", null, int.MinValue);
        AddConsoleMessageGroup(nameof(DevUI), this, int.MinValue + 1);
    }

    protected override void OnAfterUpdate() => UpdateConsole();

    protected override void OnDestroyed()
    {
        if (s_Current.Value == this) s_Current.Value = null;
        if (Log.Handler == this && m_DefaultLogHandler is not null) Log.Handler = m_DefaultLogHandler;
    }
}
