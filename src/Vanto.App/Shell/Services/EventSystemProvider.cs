namespace VantoCore.EventSystems;

/// <summary>Keeps the one event system that all canvases need.</summary>
public static class EventSystemProvider
{
    private const string Name = "EventSystem";

    private static readonly PerRun<CanvasEvents?> s_EventSystem = new();

    /// <summary>The event system: a copy of the packaged one if there is one, made on first use and kept across scenes.</summary>
    public static CanvasEvents EventSystem
    {
        get
        {
            var system = s_EventSystem.Value = s_EventSystem.Value.OrNull() ?? Make();
            system.Object.KeepAcrossScenes();
            return system;
        }
    }

    /// <summary>The start-up hook, for before the first scene.</summary>
    public static void Init() => _ = EventSystem;

    private static CanvasEvents Make()
    {
        if (Packaged.Load<CanvasEvents>(Name) is not { } template) return new SceneObject(Name).Add<CanvasEvents>();
        var copy = template.Clone();
        Packaged.Release(template);
        return copy;
    }
}
