namespace VantoStore;

/// <summary>Draws a line as wide as the last line of the text on the same object, below the text's rectangle.</summary>
public sealed class TextUnderline : Component
{
    [Authored] internal float m_LineHeight;
    [Authored] internal float m_Padding;

    private CanvasText? m_Text;
    private CanvasImage? m_UnderlineImage;
    private TextUnderlineState m_PreviousState;

    /// <summary>How far below the rectangle the line lies.</summary>
    public float Padding { get => m_Padding; set => m_Padding = value; }

    protected override void OnCreated()
    {
        m_Text = this.Get<CanvasText>();
        m_UnderlineImage = (Transform.Children is [var first, ..] ? first.Object.Get<CanvasImage>() : null)
            ?? new SceneObject("Underline", Transform) { RenderLayer = Object.RenderLayer }.Add<CanvasImage>();
        m_UnderlineImage.Area.AnchorMin = m_UnderlineImage.Area.AnchorMax = Vector2.UnitY;

        // A view is drawn once before its first frame, and an image without a size of its own is a white square.
        m_UnderlineImage.Area.Size = Vector2.Zero;
    }

    protected override void OnFrame()
    {
        if (!m_Text.IsAlive() || !m_UnderlineImage.IsAlive()) return;
        var state = new TextUnderlineState(
            m_Text.Text, m_Text.UsedFontSize, m_Text.Alignment, m_Text.Color,
            m_LineHeight, m_Padding, Transform.Position, m_Text.Area.Size);
        if (state == m_PreviousState) return;
        m_PreviousState = state;
        Rebuild(m_Text, m_UnderlineImage);
    }

    private void Rebuild(CanvasText text, CanvasImage line)
    {
        if (text.Lines is not [.., var last])
        {
            line.Area.Size = Vector2.Zero;
            return;
        }

        var side = text.Alignment.ToShares().X;
        line.Area.AnchorMin = line.Area.AnchorMax = new(side, 1f);
        line.Area.AnchoredPosition = new(last.Width * (0.5f - side), -(text.Area.Size.Y + m_Padding));
        line.Area.Size = new(last.Width, m_LineHeight);
        line.Color = text.Color;
    }

    /// <summary>All that the line depends on.</summary>
    private readonly record struct TextUnderlineState(
        string Text, int FontSize, CanvasAlignment Alignment, Rgba Color, float LineHeight, float Padding, Vector3 Position, Vector2 Size);
}
