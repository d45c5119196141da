namespace SandaloneStore;

/// <summary>Tells whether a text asks for more room than its own rectangle has.</summary>
public static class TextExtensions
{
    /// <summary>Whether it would like to be wider.</summary>
    public static bool IsOverflowingHorizontal(this CanvasText text) =>
        CanvasLayout.Measure(text.Object, LayoutAxis.Horizontal).Preferred > text.GetMaxWidth();

    /// <summary>Whether its flexible height is more than it has.</summary>
    public static bool IsOverflowingVertical(this CanvasText text) =>
        CanvasLayout.Measure(text.Object, LayoutAxis.Vertical).Flexible > text.GetMaxHeight();

    /// <summary>The width of its rectangle.</summary>
    public static float GetMaxWidth(this CanvasText text) => text.Area.Size.X;

    /// <summary>The height of its rectangle.</summary>
    public static float GetMaxHeight(this CanvasText text) => text.Area.Size.Y;
}
