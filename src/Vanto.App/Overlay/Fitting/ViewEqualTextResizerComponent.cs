namespace VantoStore;

/// <summary>At each repaint of its view, gives some texts the size that the longest visible one took, and scales spacers with it.</summary>
public sealed class ViewEqualTextResizerComponent : Component
{
    [Authored] internal int m_DefaultFontSize;
    [Authored] internal List<TextResizerData> m_TextResizerDatas = [];
    [Authored] internal float m_DefaultTextSpacing;
    [Authored] internal List<LayoutHint> m_SpacingLayoutElements = [];

    /// <summary>The common size; 0 before the first repaint.</summary>
    public float FontSize { get; set; }

    /// <summary>The common size as a share of the default one.</summary>
    public float FontSizePercent => m_DefaultFontSize == 0 ? 1f : FontSize / m_DefaultFontSize;

    /// <summary>Sizes the texts, which takes until the end of the next frame.</summary>
    public void OnViewRepaint(View view) => StartRoutine(Resize());

    /// <summary>The size that a text's letters really have.</summary>
    public float GetTextFieldSize(LocalizedTextComponent? localizedText) => localizedText?.UiText?.UsedFontSize ?? 0f;

    /// <summary>Gives every text a size, and its own offset on top.</summary>
    public void SetAllTextFieldSize(float size)
    {
        foreach (var entry in m_TextResizerDatas) SetTextFieldSize(entry.m_LocalizedTextComponent, size + entry.m_FontSizeOffset);
    }

    /// <summary>Gives one text a size.</summary>
    public void SetTextFieldSize(LocalizedTextComponent? localizedText, float size) => localizedText?.UiText?.FontSize = (int)size;

    /// <summary>Lays each strike-out line through the middle of its text.</summary>
    public void AdjustStrikeoutLines()
    {
        foreach (var entry in m_TextResizerDatas)
        {
            if (entry.m_StrikeoutLine.OrNull() is { } line && line.Get<CanvasRect>() is { } area) line.Padding = area.SizeDelta.Y * -0.5f;
        }
    }

    protected override void OnCreated() => Object.GetOrAdd<ViewListener>().ViewRepaintImpl = OnViewRepaint;

    private IEnumerator Resize()
    {
        SetAllTextFieldSize(m_DefaultFontSize);
        yield return Wait.EndOfFrame;

        var visible = m_TextResizerDatas.Select(entry => entry.m_LocalizedTextComponent)
            .Where(text => text?.Object.ActiveInHierarchy is true);
        if (visible.MaxBy(text => text?.Text?.Length ?? 0) is { } longest) FontSize = GetTextFieldSize(longest);
        SetAllTextFieldSize(FontSize);
        foreach (var spacer in m_SpacingLayoutElements)
            spacer.Width = spacer.Width with { Preferred = m_DefaultTextSpacing * FontSizePercent };

        yield return Wait.EndOfFrame;
        AdjustStrikeoutLines();
    }
}
