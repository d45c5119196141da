namespace VantoStore;

/// <summary>Gives a text the line spacing, and the room above and below, that the designers' table has for its font size.</summary>
public sealed class DesignToolTextfieldComponent : Component
{
    private CanvasText? m_Text;
    private LayoutHint? m_LayoutElement;

    /// <summary>The table; of two rows that are equally near, the first counts.</summary>
    public IReadOnlyList<FontSizeToPadding> FontSizeToPaddings { get; } =
        [new(46, 5, 1f), new(42, 4, 1f), new(36, 6, 1.1f), new(30, 5, 1.1f), new(26, 4, 1.1f), new(22, 3, 1.1f), new(20, 3, 1.1f)];

    /// <summary>Applies the row that is nearest to the font size.</summary>
    public void AdjustTextboxPadding()
    {
        if (this.Cached(ref m_Text) is not { } text || this.Cached(ref m_LayoutElement) is not { } layout) return;
        var row = FontSizeToPaddings.MinBy(row => Math.Abs(text.FontSize - row.fontSize));
        text.LineSpacing = row.lineSpacing;
        layout.Height = layout.Height with { Preferred = text.PreferredHeight + 2 * row.textboxPadding };
    }

    /// <summary>Runs whenever the text changes.</summary>
    public void OnDirtyLayout() => AdjustTextboxPadding();

    protected override void OnEnabled() => this.Cached(ref m_Text)?.Changed += OnDirtyLayout;

    protected override void OnDisabled() => m_Text?.Changed -= OnDirtyLayout;

#pragma warning disable IDE1006 // These names are fixed across the titles.

    /// <summary>A row of the table.</summary>
    public readonly record struct FontSizeToPadding(int fontSize, int textboxPadding, float lineSpacing);
}
