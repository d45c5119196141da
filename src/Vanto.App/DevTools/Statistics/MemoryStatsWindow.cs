/*
 * Draws a table of memory figures, with buttons that unload assets and add or drop test textures.
 * The window registers on its first frame, after which the base class calls DrawContent whenever
 * it draws the window. Readings are kept in m_Figures between measurements, and m_Unloading tells
 * the drawing code that the Unload routine is still waiting.
 */
namespace VantoDebug;

/// <summary>Shows how much memory the game takes, and lets a developer free some or take more.</summary>
public sealed class MemoryStatsWindow : StatsWindow
{
    private const int TestSide = 1024;
    private const int FramesBetweenReadings = 15;

    private static readonly GuiSize s_LabelOptions = new(Width: 120f);

    private readonly List<Texture> m_MemoryTestBuffer = [];
    private IWaitable? m_Unloading;
    private MemoryFigures m_Figures;
    /// <summary>
    /// Starts at 0, so the first drawing measures; a reading at frame 100 holds until frame 115.
    /// </summary>
    private int m_NextReading;

    protected override string Title => "Memory";

    protected override void OnFirstFrame() => Register("Memory Stats", new(0f, 0f, 300f, 200f));

    protected override void DrawContent()
    {
        if (FrameClock.Frame >= m_NextReading)
            (m_Figures, m_NextReading) = (MemoryFigures.Measure(), FrameClock.Frame + FramesBetweenReadings);
        DrawFigure("Total Allocated", m_Figures.Allocated);
        DrawFigure("Total Reserved", m_Figures.Reserved);
        DrawFigure("Total Unreserved", m_Figures.Unused);
        DrawFigure("Used Heap Size", m_Figures.HeapUsed);
        DrawFigure(".NET Heap Size", m_Figures.HeapSize);
        DrawFigure(".NET Used Size", m_Figures.HeapUsed);

        // Bars a second unload while one is awaited; enabling again after the button keeps the
        // controls below usable.
        Gui.Enabled = m_Unloading is null;
        if (GuiLayout.Button("Unload Unused Assets")) StartRoutine(Unload());
        Gui.Enabled = true;

        using var box = GuiLayout.Column(Gui.Skin.Box);
        // Counts one byte per pixel, so three textures show as "3 MB". The cast comes first
        // because 2048 textures would overflow an int. The explicit default size is not null, so
        // DrawFigure does not put the usual label width in its place.
        DrawFigure("Test Memory (approx)", (long)m_MemoryTestBuffer.Count * TestSide * TestSide, size: default(GuiSize));
        using var row = GuiLayout.Row();
        if (GuiLayout.Button("Allocate")) m_MemoryTestBuffer.Add(new(TestSide, TestSide));
        if (GuiLayout.Button("Release")) m_MemoryTestBuffer.Clear();
    }

    private static void DrawFigure(string label, long bytes, GuiSize? size = null)
    {
        using var row = GuiLayout.Row();
        GuiLayout.Label(label, size: size ?? s_LabelOptions);
        GuiLayout.Label(DebugUtils.ByteFormat(bytes));
    }

    private IEnumerator Unload()
    {
        // Both log lines measure afresh, as m_Figures may be some frames old.
        Log.Info($"Unloading unused assets; allocated: {DebugUtils.ByteFormat(MemoryFigures.Measure().Allocated)}");
        yield return m_Unloading = ContentStore.ReleaseUnused();
        m_Unloading = null;
        Log.Info($"Unloaded unused assets; allocated: {DebugUtils.ByteFormat(MemoryFigures.Measure().Allocated)}");
    }
}
