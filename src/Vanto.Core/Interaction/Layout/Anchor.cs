namespace VantoLayout;

/// <summary>Holds its element a margin in points away from the top or bottom edge of the artboard.</summary>
public sealed class Anchor : ArtboardElement
{
    /// <summary>The point of the element that meets the same point of the artboard.</summary>
    [Authored] public Alignments Alignment;

    /// <summary>Whether each class of device has a margin of its own; otherwise all take the phone's.</summary>
    [Authored] public bool IsDeviceSpecific;

    /// <summary>The margin on one class of device.</summary>
    [Authored] public Vector2 MarginInPointsKindle, MarginInPointsPad, MarginInPointsPhone;

    /// <summary>The points that an element can be held by.</summary>
    public enum Alignments { TopLeft = 0, TopCenter = 1, TopRight = 2, BottomLeft = 3, BottomCenter = 4, BottomRight = 5 }

    /// <summary>The margin on this device.</summary>
    public Vector2 MarginInPoints =>
        IsDeviceSpecific ? ScreenUtility.ForDevice(MarginInPointsPhone, MarginInPointsPad, MarginInPointsKindle) : MarginInPointsPhone;

    /// <summary>The margin in scene units.</summary>
    public Vector2 Margin => MarginInPoints * ArtboardHeight / ScreenUtility.HeightInPoints;

    /// <summary>The artboard's top left corner, moved in by the margin.</summary>
    public Vector3 TopLeft => OnArtboard(Alignments.TopLeft);

    /// <summary>The middle of the artboard's top edge, moved in by the margin.</summary>
    public Vector3 TopCenter => OnArtboard(Alignments.TopCenter);

    /// <summary>The artboard's top right corner, moved in by the margin.</summary>
    public Vector3 TopRight => OnArtboard(Alignments.TopRight);

    /// <summary>The artboard's bottom left corner, moved in by the margin.</summary>
    public Vector3 BottomLeft => OnArtboard(Alignments.BottomLeft);

    /// <summary>The middle of the artboard's bottom edge, moved in by the margin.</summary>
    public Vector3 BottomCenter => OnArtboard(Alignments.BottomCenter);

    /// <summary>The artboard's bottom right corner, moved in by the margin.</summary>
    public Vector3 BottomRight => OnArtboard(Alignments.BottomRight);

    public override void Apply()
    {
        if (Alignment is < Alignments.TopLeft or > Alignments.BottomRight) return;
        Transform.XY += OnArtboard(Alignment).XY() - PointOf(Bounds, Alignment, default);
    }

    public override void Reset()
    {
        base.Reset();
        (Alignment, IsDeviceSpecific) = (Alignments.TopLeft, false);
        MarginInPointsKindle = MarginInPointsPad = MarginInPointsPhone = default;
    }

    private static Vector2 PointOf(Box3 box, Alignments alignment, Vector2 margin)
    {
        var (row, column) = Math.DivRem((int)alignment, 3);
        return box.Center.XY() + new Vector2(column - 1, 1 - 2 * row) * (box.Extents.XY() - margin);
    }

    private Vector3 OnArtboard(Alignments alignment) => PointOf(Artboard.Bounds, alignment, Margin).WithZ(0f);
}
