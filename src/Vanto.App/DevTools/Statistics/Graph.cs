namespace VantoDebug;

/// <summary>Plots series of samples as lines or bars, in a window that can be dragged.</summary>
public sealed class Graph : Component
{
    private const int DefaultMaxSamples = 500;
    private const float WindowHeight = 100f;
    private const float SideInset = 8f, TopInset = 18f;

    private static readonly PerRun<(int FocusedWindowId, float NextWindowStartY)> s_Windows = new();
    private static readonly PerRun<List<Graph>> s_Shown = new(() => []);

    private static readonly GuiStyle s_WindowStyle = new()
    {
        Background = new Rgba32(128, 128, 128, 64),
        HoverBackground = new Rgba32(128, 128, 128, 128),
        TextColor = Rgba.Black,
    };

    private readonly List<Series> m_SeriesList = [];
    private Action<int>? m_DrawWindow;

    /// <summary>How a series is drawn.</summary>
    public enum GraphStyle { Line = 0, Bar = 1 }

    /// <summary>How many samples a series keeps besides its newest; 0 keeps all.</summary>
    public int MaxSamples { get; set; } = DefaultMaxSamples;

    /// <summary>The series, in the order of their drawing.</summary>
    public IReadOnlyList<Series> SeriesList => m_SeriesList;

    /// <summary>Their number.</summary>
    public int SeriesCount => m_SeriesList.Count;

    /// <summary>Title, axes and range.</summary>
    public GraphFormatParams Format { get; private set; } = new("", "");

    /// <summary>The window, in the overlay's units from the upper left corner; it has no width until it is first drawn.</summary>
    public Rect GuiRect { get; set; }

    /// <summary>The plot, in pixels from the lower left corner.</summary>
    public Rect GraphRect => new(
        new((GuiRect.X + SideInset) * Scale, Display.Height - (GuiRect.YMax - SideInset) * Scale),
        (GuiRect.Size - new Vector2(2f * SideInset, SideInset + TopInset)) * Scale);

    /// <summary>Whether <see cref="Init"/> has run.</summary>
    public bool IsInitialized { get; private set; }

    private static float Scale => DevUI.Current?.Scale ?? DevUI.GetScreenScale();

    /// <summary>Makes a graph of one series that is fed by hand.</summary>
    public static Graph Create(string seriesName, GraphStyle style = GraphStyle.Line, int maxSamples = DefaultMaxSamples) =>
        Create(seriesName, null, style, maxSamples);

    /// <summary>Makes a graph of one series that samples itself each frame.</summary>
    public static Graph Create(
        string seriesName, Func<float>? sample, GraphStyle style = GraphStyle.Line, int maxSamples = DefaultMaxSamples)
    {
        var graph = new SceneObject(seriesName).Add<Graph>();
        graph.Init(seriesName, "Time", seriesName, maxSamples);
        graph.AddSeries(seriesName, sample, style);
        return graph;
    }

    /// <summary>Makes a graph of one series of some colour.</summary>
    public static Graph Create(
        string seriesName, Func<float>? sample, Rgba32 color, GraphStyle style = GraphStyle.Line, int maxSamples = DefaultMaxSamples)
    {
        var graph = Create(seriesName, sample, style, maxSamples);
        graph.SetSeriesColor(0, color);
        return graph;
    }

    /// <summary>Names the graph and its axes; only the first call counts.</summary>
    public void Init(string title, string xAxisName, string yAxisName, int maxSamples)
    {
        if (IsInitialized) return;
        IsInitialized = true;
        (Format, MaxSamples) = (new(title, xAxisName, yAxisName), maxSamples);
    }

    /// <summary>Adds a series that is fed by hand, and returns its index.</summary>
    public int AddSeries(string name, GraphStyle style = GraphStyle.Line) => AddSeries(name, null, style);

    /// <summary>Adds a series in the next automatic colour, and returns its index.</summary>
    public int AddSeries(string name, Func<float>? sample, GraphStyle style = GraphStyle.Line) =>
        AddSeries(name, sample, Format.NextAutoColor(), style);

    /// <summary>Adds a series, and returns its index.</summary>
    public int AddSeries(string name, Func<float>? sample, Rgba32 color, GraphStyle style = GraphStyle.Line)
    {
        m_SeriesList.Add(new() { Format = new(name, color, style), AutoSampleCallback = sample });
        return m_SeriesList.Count - 1;
    }

    /// <summary>Removes a series. Here as everywhere, an index that has none is ignored.</summary>
    public void RemoveSeries(int index) => m_SeriesList.Remove(SeriesAt(index)!);

    /// <summary>Adds a sample to a series, which forgets its oldest if it is full.</summary>
    public void AddPoint(int index, Vector2 point)
    {
        if (SeriesAt(index)?.Data is not { } data) return;
        if (MaxSamples > 0 && data.Count > MaxSamples) data.RemoveRange(0, data.Count - MaxSamples);
        data.Add(point);
    }

    /// <inheritdoc cref="AddPoint(int, Vector2)"/>
    public void AddPoint(int index, float x, float y) => AddPoint(index, new Vector2(x, y));

    /// <summary>Adds a sample at the present time.</summary>
    public void AddPoint(int index, float y) => AddPoint(index, FrameClock.Time, y);

    /// <summary>Adds a sample to the first series.</summary>
    public void AddPoint(Vector2 point) => AddPoint(0, point);

    /// <inheritdoc cref="AddPoint(Vector2)"/>
    public void AddPoint(float x, float y) => AddPoint(0, x, y);

    /// <summary>Adds a sample at the present time to the first series.</summary>
    public void AddPoint(float y) => AddPoint(0, FrameClock.Time, y);

    /// <summary>Fixes the range of the upright axis.</summary>
    public void SetYAxisRange(float min, float max) => (Format.UseManualYAxisRange, Format.ManualYAxisRange) = (true, new(min, max));

    /// <summary>Lets the samples in view decide that range.</summary>
    public void SetAutoYAxisRange() => Format.UseManualYAxisRange = false;

    /// <summary>The look of a series; an empty one if there is none.</summary>
    public SeriesFormatParams GetSeriesFormat(int index) => SeriesAt(index)?.Format ?? default;

    /// <summary>Sets the look of a series.</summary>
    public void SetSeriesFormat(int index, SeriesFormatParams format) => SeriesAt(index)?.Format = format;

    /// <summary>Renames a series.</summary>
    public void SetSeriesName(int index, string name) => SetSeriesFormat(index, GetSeriesFormat(index) with { Name = name });

    /// <summary>Has a series drawn as a line or as bars.</summary>
    public void SetSeriesStyle(int index, GraphStyle style) => SetSeriesFormat(index, GetSeriesFormat(index) with { Style = style });

    /// <summary>Recolours a series.</summary>
    public void SetSeriesColor(int index, Rgba32 color) => SetSeriesFormat(index, GetSeriesFormat(index) with { PrimaryColor = color });

    /// <summary>Sets what a series samples each frame.</summary>
    public void SetSeriesSampleCallback(int index, Func<float>? sample) => SeriesAt(index)?.AutoSampleCallback = sample;

    /// <summary>Whether the window of any graph lies over a point, in the overlay's units.</summary>
    internal static bool AnyCovers(Vector2 point)
    {
        foreach (var graph in s_Shown.Value)
        {
            if (graph.GuiRect.Contains(point)) return true;
        }

        return false;
    }

    protected override void OnEnabled() => s_Shown.Value.Add(this);

    protected override void OnFirstFrame() => Init(Object.Name, "X", Object.Name, DefaultMaxSamples);

    protected override void OnAfterUpdate()
    {
        for (var i = 0; i < m_SeriesList.Count; i++)
        {
            if (m_SeriesList[i].AutoSampleCallback is { } sample) AddPoint(i, FrameClock.Time, sample());
        }
    }

    protected override void OnGui()
    {
        ref var windows = ref s_Windows.Value;
        var screen = Display.Size / (Gui.Scale = Scale);
        if (GuiRect.Width == 0f)
        {
            GuiRect = new(0f, windows.NextWindowStartY, screen.X, WindowHeight);
            windows.NextWindowStartY = Maths.Wrap(windows.NextWindowStartY + WindowHeight, screen.Y);
        }

        // The newest samples are on the right, which a greater scale would push off the screen.
        GuiRect = GuiRect with { Width = MathF.Min(GuiRect.Width, screen.X) };
        Gui.Depth = windows.FocusedWindowId == GetHashCode() ? 1 : 0;
        GuiRect = Gui.Window(GetHashCode(), GuiRect, m_DrawWindow ??= DrawWindow, Format.Title, s_WindowStyle);
    }

    protected override void OnDisabled() => s_Shown.Value.Remove(this);

    private Series? SeriesAt(int index) => m_SeriesList.ElementAtOrDefault(index);

    private void DrawWindow(int id)
    {
        if (Gui.DragWindow()) s_Windows.Value.FocusedWindowId = id;
        if (Gui.Event == GuiEventType.Repaint) new GraphPlot(GraphRect, MaxSamples, Format, m_SeriesList).Paint();
    }

    /// <summary>The name and colour of an axis.</summary>
    public readonly record struct AxisFormatParams(string Name)
    {
        /// <summary>The colour of its line.</summary>
        public Rgba32 LineColor { get; init; } = new Rgba(0.5f, 0.5f, 0.5f);
    }

    /// <summary>The name and look of a series.</summary>
    public readonly record struct SeriesFormatParams(string? Name, Rgba32 PrimaryColor, GraphStyle Style = GraphStyle.Line);

    /// <summary>One row of samples.</summary>
    public sealed class Series
    {
        /// <summary>Its name and look.</summary>
        public SeriesFormatParams Format { get; set; }

        /// <summary>Its samples, oldest first.</summary>
        public List<Vector2> Data { get; } = [];

        /// <summary>Gives a sample after each frame's updates.</summary>
        public Func<float>? AutoSampleCallback { get; set; }
    }

    /// <summary>What concerns the graph as a whole.</summary>
    public sealed class GraphFormatParams(string title, string xAxisName, string yAxisName)
    {
        private static readonly Rgba32[] s_AutoColors =
        [
            new(255, 0, 0), new(0, 0, 255), new(255, 255, 0), new(0, 255, 0), new(255, 0, 255), new(0, 255, 255),
            new(255, 128, 0), new(0, 128, 255), new(255, 255, 128), new(128, 255, 0), new(255, 128, 255), new(128, 255, 255),
        ];

        private int m_ColorsGiven;

        /// <summary>A format whose flat axis is the time.</summary>
        public GraphFormatParams(string title, string yAxisName) : this(title, "Time", yAxisName) { }

        /// <summary>The window's title.</summary>
        public string Title { get; set; } = title;

        /// <summary>The flat axis.</summary>
        public AxisFormatParams XAxis { get; set; } = new(xAxisName);

        /// <summary>The upright axis.</summary>
        public AxisFormatParams YAxis { get; set; } = new(yAxisName);

        /// <summary>Whether <see cref="ManualYAxisRange"/> holds rather than the range of the samples.</summary>
        public bool UseManualYAxisRange { get; set; }

        /// <summary>The least and the greatest value.</summary>
        public Vector2 ManualYAxisRange { get; set; }

        /// <summary>Twelve colours in turn.</summary>
        public Rgba32 NextAutoColor() => s_AutoColors[m_ColorsGiven++ % s_AutoColors.Length] with { A = 192 };
    }
}
