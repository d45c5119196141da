using VantoDebug;

namespace Nestwick.Studio;

/// <summary>The skins of the developer overlay and of its frame-rate window.</summary>
internal static class DevToolsChapter
{
    public static void Write(Book book)
    {
        book.AddResource(DevUI.SkinPath, new GuiSkin
        {
            m_NamedStyles =
            [
                ConsoleLine(LogType.Error, "#FF8A80"),
                ConsoleLine(LogType.Assert, "#FFB070"),
                ConsoleLine(LogType.Warning, "#FFE070"),
                ConsoleLine(LogType.Log, "#E4E4EA"),
                ConsoleLine(LogType.Exception, "#FF9CE0"),
            ],
        });

        var figures = new GuiSkin();
        figures.Label = figures.Label with { FontSize = 16, Wraps = false, Alignment = CanvasAlignment.MiddleCenter };
        book.AddResource(FrameRateStatsWindow.SkinPath, figures);
    }

    /// <summary>Its backgrounds are faint, because a group page lays this style over its rows.</summary>
    private static GuiStyle ConsoleLine(LogType type, string color) => new()
    {
        Name = $"Console{type}",
        TextColor = Rgba.Parse(color),
        FontSize = 12,
        Wraps = true,
        Padding = new(4f, 0f),
        HoverBackground = Rgba.Parse("#FFFFFF18"),
        ActiveBackground = Rgba.Parse("#5C94E860"),
    };
}
