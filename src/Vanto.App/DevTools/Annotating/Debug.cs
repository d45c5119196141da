using System.Diagnostics;
using EngineLog = Engine.Log;

namespace VantoDebug;

/// <summary>The log and the marks in the scene under one name, with assertions, colours, crosses and boxes.</summary>
/// <remarks>Marks always lie over the scene, whatever is said about a depth test.</remarks>
public static class Debug
{
    private const string Failed = "Failed assertion";

    /// <summary>Whether the overlay, which is the only console there is, shows its window.</summary>
    public static bool developerConsoleVisible
    {
        get => DevUI.Current?.State == DevUI.DevUIState.Visible;
        set => DevUI.Instance.State = value ? DevUI.DevUIState.Visible : DevUI.DevUIState.Hidden;
    }

    /// <summary>Whether the game was started for a developer.</summary>
    public static bool isDebugBuild => AppFacts.IsForDeveloper;

    /// <summary>Logs an error unless something holds.</summary>
    public static void Assert(bool condition, string? message = null)
    {
        if (!condition) LogError(message is null ? Failed : $"{Failed}: {message}");
    }

    /// <inheritdoc cref="Assert"/>
    public static void AssertFormat(bool condition, string format, params object?[] arguments) =>
        AssertFormat(condition, (Node?)null, format, arguments);

    /// <inheritdoc cref="Assert"/>
    public static void AssertFormat(bool condition, Node? context, string format, params object?[] arguments)
    {
        if (!condition) LogErrorFormat(context, $"{Failed}: {format}", arguments);
    }

    /// <summary>Stops in the debugger, if one is attached.</summary>
    public static void Break()
    {
        if (Debugger.IsAttached) Debugger.Break();
    }

    /// <summary>Empties the overlay's console.</summary>
    public static void ClearDeveloperConsole() => DevUI.Current?.ClearConsole();

    /// <summary>Marks a line for one picture, or for some seconds.</summary>
    public static void DrawLine(Vector3 start, Vector3 end, Rgba color, float duration = 0f, bool depthTest = true) =>
        Annotations.Line(start, end, color, duration);

    /// <summary>Marks a line from a point along a vector.</summary>
    public static void DrawRay(Vector3 start, Vector3 direction, Rgba color, float duration = 0f, bool depthTest = true) =>
        DrawLine(start, start + direction, color, duration, depthTest);

    /// <summary>Marks a point with an upright cross whose arms have a size.</summary>
    public static void DrawCross(Vector3 center, Rgba color, float size = 0.1f, float duration = 0f, bool depthTest = true)
    {
        DrawLine(center + size * Vector3.UnitY, center - size * Vector3.UnitY, color, duration, depthTest);
        DrawLine(center + size * Vector3.UnitX, center - size * Vector3.UnitX, color, duration, depthTest);
    }

    /// <summary>Marks the twelve edges of a box.</summary>
    public static void DrawBounds(Box3 box, Rgba color, float duration = 0f, bool depthTest = true)
    {
        for (var edge = 0; edge < 12; edge++)
        {
            var (axis, start) = (edge / 4, box.Min);
            if ((edge & 1) != 0) start[(axis + 1) % 3] = box.Max[(axis + 1) % 3];
            if ((edge & 2) != 0) start[(axis + 2) % 3] = box.Max[(axis + 2) % 3];
            DrawLine(start, start.WithElement(axis, box.Max[axis]), color, duration, depthTest);
        }
    }

    /// <summary>A colour as eight small hexadecimal digits, each channel rounded down.</summary>
    public static string ColorToHex(Rgba color)
    {
        return $"{Channel(color.R):x2}{Channel(color.G):x2}{Channel(color.B):x2}{Channel(color.A):x2}";

        static int Channel(float share) => (int)(Maths.Clamp01(share) * 255f);
    }

    /// <summary>Logs something worth knowing.</summary>
    public static void Log(object? message, Node? context = null) => EngineLog.Info(TextOf(message), context);

    /// <summary>Logs something in a colour.</summary>
    public static void Log(object? message, Rgba color, Node? context = null) =>
        Log($"<color=#{ColorToHex(color)}>{TextOf(message)}</color>", context);

    /// <summary>Logs something odd.</summary>
    public static void LogWarning(object? message, Node? context = null) => EngineLog.Warning(TextOf(message), context);

    /// <summary>Logs a failure.</summary>
    public static void LogError(object? message, Node? context = null) => EngineLog.Error(TextOf(message), context);

    /// <summary>Logs an exception.</summary>
    public static void LogException(Exception exception, Node? context = null) => EngineLog.Exception(exception, context);

    /// <summary>Logs a filled-in format as something worth knowing.</summary>
    public static void LogFormat(string format, params object?[] arguments) => Write(LogType.Log, null, format, arguments);

    /// <inheritdoc cref="LogFormat(string, object[])"/>
    public static void LogFormat(Node? context, string format, params object?[] arguments) =>
        Write(LogType.Log, context, format, arguments);

    /// <summary>Logs a filled-in format as something odd.</summary>
    public static void LogWarningFormat(string format, params object?[] arguments) => Write(LogType.Warning, null, format, arguments);

    /// <inheritdoc cref="LogWarningFormat(string, object[])"/>
    public static void LogWarningFormat(Node? context, string format, params object?[] arguments) =>
        Write(LogType.Warning, context, format, arguments);

    /// <summary>Logs a filled-in format as a failure.</summary>
    public static void LogErrorFormat(string format, params object?[] arguments) => Write(LogType.Error, null, format, arguments);

    /// <inheritdoc cref="LogErrorFormat(string, object[])"/>
    public static void LogErrorFormat(Node? context, string format, params object?[] arguments) =>
        Write(LogType.Error, context, format, arguments);

    /// <summary>Logs a broken assumption, but only for a developer.</summary>
    public static void LogAssertion(object? message, Node? context = null) => LogAssertionFormat(context, "{0}", message);

    /// <inheritdoc cref="LogAssertion"/>
    public static void LogAssertionFormat(string format, params object?[] arguments) => LogAssertionFormat((Node?)null, format, arguments);

    /// <inheritdoc cref="LogAssertion"/>
    public static void LogAssertionFormat(Node? context, string format, params object?[] arguments)
    {
        if (isDebugBuild) Write(LogType.Assert, context, format, arguments);
    }

    private static string TextOf(object? message) => EngineLog.Format("{0}", message ?? "Null");

    private static void Write(LogType type, Node? context, string format, object?[] arguments) =>
        EngineLog.Handler.LogFormat(type, context, format, arguments);
}
