namespace Branding.Cosmoblok;

/// <summary>Feeds its renderer a top and a bottom colour from somewhere along a row of such pairs.</summary>
public sealed class Gradient : Component
{
    private const float Hair = 0.0001f;

    private static readonly int s_Top = ShaderProperty.Id("_TopColor"), s_Bottom = ShaderProperty.Id("_BottomColor");

    [Authored] internal float m_Interval = 0.5f;
    [Authored] internal List<Pair> m_Pairs = [];

    private readonly PropertyBlock m_Block = new();
    private Drawable? m_Renderer;

    /// <summary>The place among the pairs, from 0 at the first to 1 at the last.</summary>
    public float Progress { get => m_Interval; set => m_Interval = Maths.Clamp01(value); }

    protected override void OnFrame()
    {
        var pair = m_Pairs.Count == 0 ? new(Rgba.Black, Rgba.White) : Blend(Maths.Clamp01(m_Interval) * (m_Pairs.Count - 1));
        m_Block.SetColor(s_Top, pair.m_TopColor);
        m_Block.SetColor(s_Bottom, pair.m_BottomColor);
        this.Cached(ref m_Renderer)?.SetProperties(m_Block);
    }

    private Pair Blend(float place)
    {
        var (before, after) = ((int)MathF.Floor(place), (int)MathF.Ceiling(place));
        var (from, to) = (m_Pairs[before], m_Pairs[after]);
        var t = (place - before + Hair) / (after - before + Hair);
        return new(Rgba.Lerp(from.m_TopColor, to.m_TopColor, t), Rgba.Lerp(from.m_BottomColor, to.m_BottomColor, t));
    }

    /// <summary>The two ends of one background.</summary>
    public struct Pair(Rgba top, Rgba bottom)
    {
        [Authored] internal Rgba m_TopColor = top;
        [Authored] internal Rgba m_BottomColor = bottom;
    }
}
