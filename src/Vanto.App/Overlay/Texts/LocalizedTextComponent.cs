using VantoLocalization;

namespace VantoStore;

/// <summary>Fills a text element in the player's language whenever its view repaints.</summary>
public class LocalizedTextComponent : Component
{
    [Authored] internal ExecutionMode m_ExecutionMode;
    [Authored] internal LocalizedStringDefinition? m_LocalizedStringDefinition;
    [Authored] internal CanvasText? m_UiText;
    [Authored] internal bool m_UseHighlightColor;
    [Authored] internal Rgba m_HighlightColor;

    private ViewListener? m_ViewListener;
    private bool m_IsInitialized;

    /// <summary>Who sets the text: the component from its definition, or a caller.</summary>
    public enum ExecutionMode { Auto = 0, Manual = 1 }

    /// <summary>Which text is shown.</summary>
    public LocalizedStringDefinition? LocalizedStringDefinition => m_LocalizedStringDefinition.OrNull();

    /// <summary>The element: unless an author set another, the one on the same object.</summary>
    public CanvasText? UiText
    {
        get
        {
            Initialize();
            return m_UiText.OrNull();
        }
    }

    /// <summary>What the element shows; outside the manual mode, the next repaint replaces what is set.</summary>
    public string? Text
    {
        get => GetText();
        set
        {
            if (m_ExecutionMode != ExecutionMode.Manual)
                Warn($"Setting text on a LocalizedTextComponent not set to manual, the text will likely be overriden. ({Object.Name})");
            SetText(value);
        }
    }

    /// <summary>The colour of the element; black, with a warning, if there is no element.</summary>
    public Rgba Color
    {
        get
        {
            if (UiText is null) Warn("Could not get text color. Could not find text.");
            return UiText?.Color ?? Rgba.Black;
        }
        set => UiText?.Color = value;
    }

    /// <summary>Looks the text up again, unless callers set it.</summary>
    public void Repaint()
    {
        if (m_ExecutionMode == ExecutionMode.Manual) return;
        if (LocalizedStringDefinition is { } definition) SetText(LocalizationUtil.GetString(definition.Key, definition.DefaultValue));
        else Warn($"No LocalizedStringDefinition has been set, text could not be updated after repaint {Object.Name}");
    }

    /// <summary>Reads the element.</summary>
    protected virtual string? GetText() => UiText?.Text;

    /// <summary>Writes the element, with bold runs in the highlight colour if that is used.</summary>
    protected virtual void SetText(string? text) =>
        UiText?.Text = (m_UseHighlightColor ? TextUtil.ReplaceBoldInString(text, m_HighlightColor, true) : text) ?? "";

    protected override void OnCreated()
    {
        if (m_ExecutionMode == ExecutionMode.Auto) (m_ViewListener ??= Object.Add<ViewListener>()).ViewRepaintImpl = _ => Repaint();
    }

    protected override void OnFirstFrame() => Initialize();

    private static void Warn(string message) => Log.Warning($"[LocalizedTextComponent] {message}");

    private void Initialize()
    {
        if (m_IsInitialized) return;
        m_IsInitialized = true;
        this.Cached(ref m_UiText);
        Repaint();
    }
}
