namespace Engine;

/// <summary>A rectangle of one colour, or a picture that is stretched over it and tinted.</summary>
public sealed class CanvasImage : CanvasGraphic, ILayoutSource
{
    [Authored] private Texture? m_Texture;

    /// <summary>The picture; a layout gives it one unit for each of its pixels.</summary>
    public Texture? Texture { get => m_Texture.OrNull(); set => StoreForLayout(ref m_Texture, value); }

    public override Texture? MainTexture => Texture;

    public LayoutWish Measure(LayoutAxis axis) =>
        Texture is { } picture ? new(Preferred: axis == LayoutAxis.Horizontal ? picture.Width : picture.Height) : LayoutWish.None;
}
