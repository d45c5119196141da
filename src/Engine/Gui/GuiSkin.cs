namespace Engine;

/// <summary>The styles that controls have unless they are given one. A new skin is the default one: light text on dark plates.</summary>
public sealed class GuiSkin : Asset
{
    private static readonly Insets s_Gap = new(2f);
    private static readonly Rgba s_Edge = Rgba.Parse("#FFFFFF30");
    private static readonly Rgba s_Accent = Rgba.Parse("#3F6FB5");

    [Authored] internal List<GuiStyle> m_NamedStyles = [];

    /// <summary>Plain text.</summary>
    [field: Authored]
    public GuiStyle Label { get; set; } = new() { Margin = s_Gap, Padding = new(2f, 1f), Wraps = true };

    /// <summary>The plate under a group.</summary>
    [field: Authored]
    public GuiStyle Box { get; set; } = new()
    {
        Background = Rgba.Parse("#16161CD8"),
        Border = s_Edge,
        Alignment = CanvasAlignment.UpperCenter,
        Margin = s_Gap,
        Padding = new(3f),
    };

    /// <summary>Buttons.</summary>
    [field: Authored]
    public GuiStyle Button { get; set; } = new()
    {
        Background = Rgba.Parse("#454552"),
        HoverBackground = Rgba.Parse("#5A5A6A"),
        ActiveBackground = s_Accent,
        Border = s_Edge,
        Alignment = CanvasAlignment.MiddleCenter,
        Margin = s_Gap,
        Padding = new(10f, 4f),
    };

    /// <summary>Toggles.</summary>
    [field: Authored]
    public GuiStyle Toggle { get; set; } = new() { HasTickBox = true, Margin = s_Gap, Padding = new(24f, 4f, 4f, 4f) };

    /// <summary>Text fields, and the tracks of sliders and scroll bars.</summary>
    [field: Authored]
    public GuiStyle Field { get; set; } = new()
    {
        Background = Rgba.Parse("#0A0A0E"),
        Border = Rgba.Parse("#FFFFFF60"),
        IsRich = false,
        Margin = s_Gap,
        Padding = new(5f, 4f),
    };

    /// <summary>What is dragged along sliders and scroll bars.</summary>
    [field: Authored]
    public GuiStyle Thumb { get; set; } = new()
    {
        Background = Rgba.Parse("#8C8C9C"),
        HoverBackground = Rgba.Parse("#B0B0C0"),
        ActiveBackground = s_Accent,
    };

    /// <summary>Windows; the title stands in the top padding.</summary>
    [field: Authored]
    public GuiStyle Window { get; set; } = new()
    {
        Background = Rgba.Parse("#1E1E26F4"),
        Border = Rgba.Parse("#FFFFFF70"),
        IsBold = true,
        Padding = new(6f, 6f, 22f, 6f),
    };

    /// <summary>One of the skin's further styles, if it has one of that name.</summary>
    public GuiStyle? Find(string name) => m_NamedStyles.Find(style => style.Name == name);
}
