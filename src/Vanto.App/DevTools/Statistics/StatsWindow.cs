namespace VantoDebug;

/// <summary>A small window that is switched on on the page "External", dragged about within the screen, and closed by its "X".</summary>
public abstract class StatsWindow : Component
{
    private const float CrossSide = 20f;

    private Action<int>? m_DrawWindow;

    /// <summary>Where it lies, in the overlay's units.</summary>
    public Rect WindowRect { get; set; }

    /// <summary>Its entry in the overlay, from its first frame on.</summary>
    public DevUI.DebugGuiClient? DebugGUIClient { get; private set; }

    /// <summary>What stands at its top.</summary>
    protected abstract string Title { get; }

    /// <summary>Its own skin; without one it has the overlay's.</summary>
    protected virtual GuiSkin? Skin => null;

    /// <summary>Lays out what it shows.</summary>
    protected abstract void DrawContent();

    /// <summary>Makes it known to the overlay, switched off.</summary>
    protected void Register(string name, Rect rect)
    {
        WindowRect = rect;
        DebugGUIClient = DevUI.AddDebugGuiClient(
            name, this, Draw, point => WindowRect.Contains(point), silent: true, availableInRelease: true);
    }

    private void Draw()
    {
        (Gui.Skin, Gui.Scale) = (Skin ?? Gui.Skin, DevUI.Instance.Scale);
        var rect = Gui.Window(GetHashCode(), WindowRect, m_DrawWindow ??= DrawWindow, Title);
        WindowRect = new(Vector2.Max(Vector2.Min(rect.Min, Display.Size / Gui.Scale - rect.Size), default), rect.Size);
    }

    private void DrawWindow(int id)
    {
        if (Gui.Button(new(WindowRect.Width - CrossSide, 0f, CrossSide, CrossSide), "X", Gui.Skin.Label)) DebugGUIClient?.IsEnabled = false;
        DrawContent();
        Gui.DragWindow();
    }
}
