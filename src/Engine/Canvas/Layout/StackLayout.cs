/*
 * Lines up an object's children along one axis and tells an enclosing layout how much room they
 * need. CanvasLayout has Arrange run for widths first, then for heights. Measure and Arrange both
 * start by refilling the shared member list through Gather, so it holds the wishes of one axis at
 * a time. Even measuring therefore re-anchors the children and may resize those with a fitter.
 */
namespace Engine;

/// <summary>A layout group: lines up the active children of its object from left to right, or from the top down.</summary>
public sealed class StackLayout : CanvasPart, ILayoutSource
{
    [Authored] private LayoutAxis m_Direction;
    [Authored] private Insets m_Padding;
    [Authored] private float m_Spacing;
    [Authored] private CanvasAlignment m_Alignment = CanvasAlignment.MiddleCenter;
    [Authored] private ChildSizing m_Widths;
    [Authored] private ChildSizing m_Heights;

    private readonly List<(CanvasRect Area, LayoutWish Wish)> m_Members = [];

    /// <summary>Whether the children make a row or a column.</summary>
    public LayoutAxis Direction { get => m_Direction; set => StoreForLayout(ref m_Direction, value); }

    /// <summary>The room between the edges and the children.</summary>
    public Insets Padding { get => m_Padding; set => StoreForLayout(ref m_Padding, value); }

    /// <summary>The room between two children.</summary>
    public float Spacing { get => m_Spacing; set => StoreForLayout(ref m_Spacing, value); }

    /// <summary>Where the children gather when they do not fill the group.</summary>
    public CanvasAlignment Alignment { get => m_Alignment; set => StoreForLayout(ref m_Alignment, value); }

    /// <summary>How the children come by their widths.</summary>
    public ChildSizing Widths { get => m_Widths; set => StoreForLayout(ref m_Widths, value); }

    /// <summary>How the children come by their heights.</summary>
    public ChildSizing Heights { get => m_Heights; set => StoreForLayout(ref m_Heights, value); }

    public LayoutWish Measure(LayoutAxis axis)
    {
        Gather(axis);
        var all = Vector3.Zero;
        foreach (var (_, wish) in m_Members)
        {
            var one = new Vector3(wish.Min, wish.Preferred, wish.Flexible);
            all = axis == m_Direction ? all + one : Vector3.Max(all, one);
        }

        var (before, after) = PaddingAlong(axis);
        // Three children with a spacing of 10 add 20; the Max keeps an empty group from
        // subtracting a gap.
        var fixedRoom = before + after + (axis == m_Direction ? m_Spacing * Math.Max(m_Members.Count - 1, 0) : 0f);
        return new(all.X + fixedRoom, all.Y + fixedRoom, all.Z);
    }

    internal void Arrange(LayoutAxis axis)
    {
        var (all, room) = (Measure(axis), Area.Size[(int)axis]);
        var (before, after) = PaddingAlong(axis);
        // Starts count down from the top but vertical shares up from the bottom, hence the flip.
        var gather = axis == LayoutAxis.Horizontal ? m_Alignment.ToShares().X : 1f - m_Alignment.ToShares().Y;
        if (axis != m_Direction)
        {
            var inner = room - before - after;
            foreach (var (area, wish) in m_Members)
            {
                // The minimum wins even over the inner room; the overflow is then split between
                // both sides by the alignment.
                var size = MathF.Max(wish.Min, wish.Flexible > 0f ? inner : MathF.Min(inner, wish.Preferred));
                Place(area, axis, before + (inner - size) * gather, size);
            }

            return;
        }

        // Both totals include padding and spacing, as the room does. Minimums of 20 and 20,
        // preferences of 60 and 100 and a spacing of 10 make 50 and 170; a room of 110 grants
        // half, so the sizes are 40 and 60.
        var granted = Maths.InverseLerp(all.Min, all.Preferred, room);
        var spare = MathF.Max(room - all.Preferred, 0f);
        var (perWeight, unused) = all.Flexible > 0f ? (spare / all.Flexible, 0f) : (0f, spare);
        // Room short of the minimums pulls the start back: 20 short at a share of 0.5 begins 10
        // before the padding.
        var start = before + (unused - MathF.Max(all.Min - room, 0f)) * gather;
        foreach (var (area, wish) in m_Members)
        {
            var size = Maths.Lerp(wish.Min, wish.Preferred, granted) + wish.Flexible * perWeight;
            Place(area, axis, start, size);
            start += size + m_Spacing;
        }
    }

    /// <summary>Places a child by its distance from the left edge, or from the top one.</summary>
    private static void Place(CanvasRect area, LayoutAxis axis, float start, float size)
    {
        var pivot = area.Pivot;
        area.SizeDelta = area.SizeDelta.WithElement((int)axis, size);
        // Vertical positions grow upwards from the top left anchor, so a start of 10, a size of 40
        // and a pivot of 0.5 give -30.
        area.AnchoredPosition = area.AnchoredPosition.WithElement(
            (int)axis, axis == LayoutAxis.Horizontal ? start + size * pivot.X : -start - size * (1f - pivot.Y));
    }

    private (float Before, float After) PaddingAlong(LayoutAxis axis) =>
        axis == LayoutAxis.Horizontal ? (m_Padding.Left, m_Padding.Right) : (m_Padding.Top, m_Padding.Bottom);

    private void Gather(LayoutAxis axis)
    {
        m_Members.Clear();
        var sizing = axis == LayoutAxis.Horizontal ? m_Widths : m_Heights;
        foreach (var child in Transform.Children)
        {
            var item = child.Object;
            if (!item.ActiveSelf || item.Get<CanvasRect>() is not { } area) continue;
            if (item.Get<LayoutHint>() is { Enabled: true, StaysOut: true }) continue;

            // With both anchors in one corner, SizeDelta is the plain size, as Place and the Own
            // case need.
            area.AnchorMin = area.AnchorMax = Vector2.UnitY;
            // Children are arranged after their group, so the fitter must run now for its size to
            // count here.
            if (sizing == ChildSizing.Own && item.Get<ContentFitter>() is { Enabled: true } fitter) fitter.Fit(axis);
            var wish = sizing == ChildSizing.Own ? LayoutWish.Exactly(area.SizeDelta[(int)axis]) : CanvasLayout.Measure(item, axis);
            // A weight of at least 1 gives each child a part of the spare room, or the whole inner
            // room across the direction.
            m_Members.Add((area, sizing == ChildSizing.Filling ? wish with { Flexible = MathF.Max(wish.Flexible, 1f) } : wish));
        }
    }
}
