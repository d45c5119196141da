/*
 * Turns a graph's samples into lines and rectangles for one repaint. The constructor settles the
 * layout: the width of a sample, how many fit, and the range of values. Paint then draws the axes,
 * and over them the series in list order. The constructor reads Gui.Scale, so the graph's scale
 * must be set before.
 */
namespace VantoDebug;

/// <summary>One drawing of a graph's axes and series, in pixels from the lower left corner. The newest sample is on the right.</summary>
internal readonly struct GraphPlot
{
    private const int NarrowestSlot = 6;

    private readonly Rect m_Area;
    private readonly Graph.GraphFormatParams m_Format;
    private readonly List<Graph.Series> m_Series;
    private readonly int m_PixelsPerPoint, m_Visible, m_BarWidth;
    private readonly float m_Min, m_Max;

    public GraphPlot(Rect area, int maxSamples, Graph.GraphFormatParams format, List<Graph.Series> series)
    {
        m_Area = area;
        m_Format = format;
        m_Series = series;

        // One slot for each bar series and one as a gap. With two bar series at scale 1, a sample
        // takes at least 3 * 6 = 18 pixels, so an area 1000 wide with 500 samples shows the newest
        // 55, in bars 6 wide.
        var slots = series.Count(static one => one.Format.Style == Graph.GraphStyle.Bar) + 1;
        var narrowest = slots * (int)MathF.Ceiling(NarrowestSlot * Gui.Scale);
        m_PixelsPerPoint = Math.Max(maxSamples > 0 ? (int)(area.Width / maxSamples) : 0, narrowest);
        m_Visible = (int)(area.Width / m_PixelsPerPoint);
        m_BarWidth = m_PixelsPerPoint / slots;

        // Zero is always in view.
        if (format.UseManualYAxisRange)
        {
            (m_Min, m_Max) = (MathF.Min(format.ManualYAxisRange.X, 0f), MathF.Max(format.ManualYAxisRange.Y, 0f));
            return;
        }

        // Both bounds start at 0 and only samples in view widen them: 3 and 7 give 0 to 7.
        // MinNumber and MaxNumber pass over NaN.
        foreach (var one in series)
        {
            for (var i = Math.Max(one.Data.Count - m_Visible, 0); i < one.Data.Count; i++)
                (m_Min, m_Max) = (float.MinNumber(m_Min, one.Data[i].Y), float.MaxNumber(m_Max, one.Data[i].Y));
        }
    }

    public void Paint()
    {
        Gui.PaintLine(new(m_Area.X, YOf(0f)), new(m_Area.XMax, YOf(0f)), m_Format.XAxis.LineColor);
        Gui.PaintLine(m_Area.Min, new(m_Area.X, m_Area.YMax), m_Format.YAxis.LineColor);

        var bars = 0;
        foreach (var series in m_Series)
        {
            var left = (int)m_Area.XMax - m_PixelsPerPoint * Math.Min(m_Visible, series.Data.Count);
            // The half centres the group: two series of width 6 start at 3 and 9, leaving 3 of the
            // 18 pixels free on either side.
            if (series.Format.Style == Graph.GraphStyle.Bar) PaintBars(series, left + (bars++ + 0.5f) * m_BarWidth);
            else if (series.Format.Style == Graph.GraphStyle.Line) PaintLine(series, left);
        }
    }

    private float YOf(float value) => m_Area.Y + m_Area.Height * Maths.InverseLerp(m_Min, m_Max, value);

    private void PaintBars(Graph.Series series, float x)
    {
        for (var i = Math.Max(series.Data.Count - m_Visible, 0); i < series.Data.Count; i++, x += m_PixelsPerPoint)
            Gui.PaintRect(Rect.FromMinMax(new(x, YOf(0f)), new(x + m_BarWidth, YOf(series.Data[i].Y))), series.Format.PrimaryColor);
    }

    private void PaintLine(Graph.Series series, float x)
    {
        // Starts no earlier than 1, as each segment also needs the sample before it.
        for (var i = Math.Max(series.Data.Count - m_Visible, 1); i < series.Data.Count; i++, x += m_PixelsPerPoint)
            Gui.PaintLine(new(x, YOf(series.Data[i - 1].Y)), new(x + m_PixelsPerPoint, YOf(series.Data[i].Y)), series.Format.PrimaryColor);
    }
}
