/*
 * Builds the bubble's drawing with a template bar inside it and sets up the AudioVisualizer that
 * gets the bar, two end points and a set of waves. Make reads the ends from the drawing, Bar
 * assembles the template from tinted pieces, and Humps computes a height for each bar of a wave.
 */
using VantoKinlo.Creator.Views.Controls;
using static Nestwick.Studio.RoomParts;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio;

/// <summary>The speech bubble of the voice step, in which bars dance.</summary>
internal static class VoiceBubble
{
    /// <summary>
    /// Both the number of bars and the length of each wave, which must agree. Peaks count from 0,
    /// so 6 is the middle bar.
    /// </summary>
    private const int Bars = 13;

    public static Sketch Make(out AudioVisualizer visualizer)
    {
        var bubble = Dressing("VoiceBubble");
        // ToArray makes the two ends once, so the objects held by the bubble are the same ones the
        // visualizer is given. The drawing must list at least two "bars" places, start first.
        var ends = bubble.Places("bars").Select(end => Thing("End").At(end.Position)).ToArray();
        return Shown(bubble).Holding(ends).Holding(Bar(out var template)).With(out visualizer, bars =>
        {
            (bars.m_From, bars.m_To) = (ends[0].Object.Transform, ends[1].Object.Transform);
            (bars.BarTemplate, bars.m_Quantity) = (template, Bars);
            // In Humps(3, 9), bar 3 gets 1, bar 4 gets 1 / 1.6 = 0.625, and bar 6, three away from
            // both peaks, gets 1 / 6.4, about 0.16.
            bars.m_Waves = [Humps(6f), Humps(3f, 9f), Humps(2f, 6f, 10f), Humps(4f, 7f), Humps(5f, 10f)];
            bars.m_WaveFrameIntervals = [5, 8, 12];
            bars.m_BaseWaveFrequency = 8f;
            bars.m_BaseWaveAmplitude = 0.4f;
            bars.m_BaseWaveOffset = 0.6f;
        });
    }

    // Full height at these bars, and falling away to both sides of each.
    private static AudioVisualizerWave Humps(params float[] peaks) => new()
    {
        m_Values = [.. Enumerable.Range(0, Bars).Select(bar => peaks.Max(peak => 1f / (1f + (bar - peak) * (bar - peak) * 0.6f)))],
    };

    /// <summary>
    /// Only the middle is meant to stretch. The anchors are its children and move with its ends,
    /// while the caps stand beside it and so keep their shape.
    /// </summary>
    private static Sketch Bar(out AudioVisualizerBar bar)
    {
        var drawing = Dressing("VoiceBar");
        var (top, bottom) = (drawing["tint-top"], drawing["tint-bottom"]);
        return Layered("Bar")
            .Holding(
                Picture(drawing["tint-middle"]).As(out var middle).Holding(
                    Thing("Top").At(top.Origin).As(out var upperEnd),
                    Thing("Bottom").At(bottom.Origin).As(out var lowerEnd)),
                Picture(top).As(out var upperCap),
                Picture(bottom).As(out var lowerCap))
            .With(out bar, bar =>
            {
                (bar.m_Middle, bar.m_MaxVolumeScaleScaler) = (middle.Transform, 11f);
                (bar.m_AnchorTop, bar.m_Top) = (upperEnd.Transform, upperCap.Transform);
                (bar.m_AnchorBottom, bar.m_Bottom) = (lowerEnd.Transform, lowerCap.Transform);
            });
    }
}
