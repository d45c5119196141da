namespace Engine;

/// <summary>A measured text. It keeps its setting and its pixels only while it is in view: a console has thousands that are not.</summary>
internal sealed class GuiText
{
    /// <summary>What lies beyond is not shown; a logged file would otherwise hold up the frame.</summary>
    private const int MostCharacters = 8000;

    /// <summary>With no family of its own a font is the system's plain one.</summary>
    private static readonly TextFont s_Plain = new();

    private TextSetting? m_Setting;
    private TextPicture? m_Picture;
    private bool m_WasDrawn;

    public GuiText(in Key identity)
    {
        Identity = identity;
        var size = Set(identity).Size;
        Size = new(identity.Text.Length == 0 ? 0f : MathF.Ceiling(size.X), MathF.Ceiling(size.Y));
    }

    public Key Identity { get; }

    /// <summary>In whole GUI units; an empty text is as high as a line.</summary>
    public Vector2 Size { get; }

    public bool WasUsed { get; set; }

    public bool IsDropped { get; private set; }

    /// <summary>Draws into the pixels of the screen.</summary>
    public void Draw(Vector2 upperLeft, float scale, Rgba tint, Rect clip)
    {
        m_WasDrawn = true;
        var placement = Affine.From(upperLeft.WithZ(0f), Quaternion.Identity, new(scale, scale, 1f));
        (m_Picture ??= new()).Draw(m_Setting ??= Set(Identity), default, placement, tint, CanvasBranch.Whole with { Clip = clip });
    }

    public void Age()
    {
        if (!m_WasDrawn || !WasUsed)
        {
            m_Picture?.Release();
            (m_Picture, m_Setting) = (null, null);
        }

        IsDropped = !WasUsed;
        WasUsed = m_WasDrawn = false;
    }

    private static TextSetting Set(in Key key)
    {
        var text = key.Text.Length == 0 ? "X" : key.Text[..Math.Min(key.Text.Length, MostCharacters)].Replace("\t", "    ");
        var size = Math.Max(key.FontSize, 1);
        var request = new TextRequest(text, SystemFonts.Language, s_Plain, size, key.IsBold, key.Color, key.Centering, IsRich: key.IsRich);
        return new(request, size, key.Width);
    }

    internal readonly record struct Key(string Text, int FontSize, bool IsBold, bool IsRich, Rgba Color, float Centering, float Width);
}
