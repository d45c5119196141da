namespace Engine;

/// <summary>How a control looks and how much room it takes. Copy one by <c>with</c>; a new one draws nothing but its text.</summary>
public sealed record GuiStyle
{
    /// <summary>What a skin finds it by.</summary>
    [field: Authored] public string? Name { get; set; }

    /// <summary>The colour behind the text.</summary>
    [field: Authored] public Rgba Background { get; set; }

    /// <summary>Takes the background's place under the mouse, unless it is clear.</summary>
    [field: Authored] public Rgba HoverBackground { get; set; }

    /// <summary>Takes the background's place while the control is pressed or on, unless it is clear.</summary>
    [field: Authored] public Rgba ActiveBackground { get; set; }

    /// <summary>The colour of a thin line around the background.</summary>
    [field: Authored] public Rgba Border { get; set; }

    /// <summary>The colour of what no tag colours.</summary>
    [field: Authored] public Rgba TextColor { get; set; } = new(0.93f, 0.93f, 0.95f);

    /// <summary>The size of the letters.</summary>
    [field: Authored] public int FontSize { get; set; } = 13;

    /// <summary>Whether the letters are heavy.</summary>
    [field: Authored] public bool IsBold { get; set; }

    /// <summary>Whether the tags of <see cref="CanvasText"/> are obeyed rather than shown.</summary>
    [field: Authored] public bool IsRich { get; set; } = true;

    /// <summary>Whether long lines break at the control's width.</summary>
    [field: Authored] public bool Wraps { get; set; }

    /// <summary>Where the text stands within the padding.</summary>
    [field: Authored] public CanvasAlignment Alignment { get; set; } = CanvasAlignment.MiddleLeft;

    /// <summary>Whether a little box in the left padding shows if the control is on.</summary>
    [field: Authored] public bool HasTickBox { get; set; }

    /// <summary>The room that a layout leaves around the control.</summary>
    [field: Authored] public Insets Margin { get; set; }

    /// <summary>The room between the control's edge and what it holds.</summary>
    [field: Authored] public Insets Padding { get; set; }

    /// <summary>The width in a layout; 0 lets text and room decide.</summary>
    [field: Authored] public float FixedWidth { get; set; }

    /// <summary>The height in a layout; 0 lets the text decide.</summary>
    [field: Authored] public float FixedHeight { get; set; }

    /// <summary>The size of a control that shows a text without wrapping it.</summary>
    public Vector2 SizeOf(string text) =>
        new(FixedWidth > 0f ? FixedWidth : GuiTexts.Current.Of(text, this).Size.X + Padding.Horizontal, HeightOf(text, float.MaxValue));

    /// <summary>The height of a control of some width that shows a text.</summary>
    public float HeightOf(string text, float width) =>
        FixedHeight > 0f ? FixedHeight : GuiTexts.Current.Of(text, this, width - Padding.Horizontal).Size.Y + Padding.Vertical;
}
