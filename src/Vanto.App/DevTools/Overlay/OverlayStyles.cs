namespace VantoDebug;

/// <summary>The overlay's skin, and the styles that it makes from that.</summary>
internal sealed class OverlayStyles
{
    private const float ButtonHeight = 32f;

    private readonly GuiStyle m_PopupList;

    public OverlayStyles(GuiSkin skin)
    {
        Skin = skin;
        Button = skin.Button with { FixedHeight = skin.Button.FixedHeight > 0f ? skin.Button.FixedHeight : ButtonHeight };
        m_PopupList = Button with { Margin = default };
    }

    public GuiSkin Skin { get; }

    public GuiStyle Button { get; }

    /// <summary>One for each type of log entry; copies, because the console page changes them.</summary>
    public GuiStyle[] ConsoleLines =>
        field ??= [.. Enum.GetValues<LogType>().Select(type => (Skin.Find($"Console{type}") ?? Skin.Label) with { })];

    public GuiStyle LineOf(LogType type) => ConsoleLines[Math.Clamp((int)type, 0, ConsoleLines.Length - 1)];

    public Popup MakePopup(string[] entries, float width = 100f) =>
        Popup.Create(new(0f, 0f, width, Button.FixedHeight), "", entries, Button, Skin.Box, m_PopupList);
}
