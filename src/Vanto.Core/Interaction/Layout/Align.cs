namespace VantoLayout;

/// <summary>Moves its element to a corner, an edge or the middle of the artboard, clear of the screen's cut-outs.</summary>
public sealed class Align : ArtboardElement
{
    [Authored] internal AlignMode m_Mode;
    [Authored] internal Vector2 m_Padding;
    [Authored] internal bool m_IgnoreSafeAreaInsets;
    [Authored] internal Scale? m_Scale;

    /// <summary>The element's box with the padding around it.</summary>
    public override Box3 Bounds
    {
        get
        {
            var bounds = base.Bounds;
            return bounds with { Size = bounds.Size + (2f * m_Padding * (this.Cached(ref m_Scale)?.Factor ?? 1f)).WithZ(0f) };
        }
    }

    public override void Apply()
    {
        if (m_Mode is < AlignMode.TopLeft or > AlignMode.BottomRight) return;

        var (board, own) = (Artboard.Bounds, Bounds);
        var (low, high) = SafeAreaInsets();
        var (row, column) = Math.DivRem(m_Mode - AlignMode.TopLeft, 3);
        var x = column switch
        {
            0 => board.Min.X + own.Extents.X + low.X,
            1 => board.Center.X,
            _ => board.Max.X - own.Extents.X - high.X,
        };

        // What covers the bottom of a screen is a bar in its middle, so the corners may stay low.
        var y = row switch
        {
            0 => board.Max.Y - own.Extents.Y - high.Y,
            1 => board.Center.Y,
            _ => board.Min.Y + own.Extents.Y + (m_Mode == AlignMode.BottomCenter ? low.Y : 0f),
        };
        Transform.XY += new Vector2(x, y) - own.Center.XY();
    }

    public override void Reset()
    {
        base.Reset();
        (m_Mode, m_Padding) = (AlignMode.None, default);
    }

    /// <summary>What is covered at the left and bottom, and at the right and top, in artboard units.</summary>
    private (Vector2 Low, Vector2 High) SafeAreaInsets()
    {
        if (m_IgnoreSafeAreaInsets) return default;
        var unitsPerPixel = Artboard.Size / Display.Size;
        return (Display.SafeArea.Min * unitsPerPixel, (Display.Size - Display.SafeArea.Max) * unitsPerPixel);
    }
}
