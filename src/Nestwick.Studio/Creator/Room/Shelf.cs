using VantoKinlo.Creator.Views;
using VantoKinlo.Creator.Views.Controls;
using VantoPlayset.Core;
using static Nestwick.Studio.RoomParts;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio;

/// <summary>The shape of a list in a chest's window, in pixels, and how its tiles sit on their cards.</summary>
/// <param name="Card">"Small" or "Tall".</param>
/// <param name="Left">Where the first cell begins.</param>
/// <param name="Rows">How many cells stand above each other.</param>
/// <param name="Visible">The scroll view's count of visible elements, from which it works out the last stop.</param>
internal sealed record Shelf(string Card, float Left, int Rows, int Visible, bool Scrolls)
{
    /// <summary>The stencil bits of the window and of the cards.</summary>
    public const int WindowBit = 1, CardBit = 2;

    /// <summary>The middle of every chest's window.</summary>
    public const float MiddleX = 244f, MiddleY = -253f;

    // Once a list has left its start, so much of the card before stays in sight, to say that there is a way back.
    private const float Peek = 54f;

    public static Shelf Long => new("Small", -98f, Rows: 2, Visible: 4, Scrolls: true);

    public static Shelf Short => new("Small", -44f, Rows: 2, Visible: 6, Scrolls: false);

    public static Shelf Tall => new("Tall", -98f, Rows: 1, Visible: 3, Scrolls: false);

    /// <summary>The height of the list's middle line.</summary>
    public float Level { get; init; } = MiddleY;

    /// <summary>The size of the part of the window that takes fingers for this list.</summary>
    public Vector2 Reach { get; init; } = new(720f, 440f);

    /// <summary>Shrinks the whole list, so that more cards fit into the window.</summary>
    public float Zoom { get; init; } = 1f;

    private float TileScale { get; init; } = 1f;

    private ScrollView.AlignmentVertical Alignment { get; init; } = ScrollView.AlignmentVertical.Origin;

    private Vector2 Cell => Card == "Tall" ? new(Units(216f), Units(342f)) : new(Units(180f));

    /// <summary>One of two rows that scroll together.</summary>
    public static Shelf Row(float level) => Long with { Rows = 1, Visible = 2, Level = level, Reach = new(720f, 216f) };

    /// <summary>The same for figures that hang from the top of their card, so that it shows their heads.</summary>
    public Shelf Busts(float scale) => this with { TileScale = scale, Alignment = ScrollView.AlignmentVertical.Top };

    /// <summary>The same for figures that stand on their card.</summary>
    public Shelf Figures(float scale) => this with { TileScale = scale, Alignment = ScrollView.AlignmentVertical.Bottom };

    /// <summary>Makes the list, and hands it to a view.</summary>
    public Sketch Make(ItemStepView view, Camera camera, ViewVisibilityObserver chest, out ScrollView list)
    {
        var (origin, middle) = (Pixels(Left, Level), Pixels(MiddleX, Level));
        var elements = Layered("Elements").With(out Moveable body).With(out Grabbable handle).Holding(
            Shown(Dressing($"Highlight{Card}")).As(out var highlight).Stencilled(WindowBit, WindowBit, 0).Sorted(1).Inactive());
        var centre = Thing("Centre").At((middle - origin) / Zoom)
            .Touchable(camera, SurfacePriority, Reach.X / Zoom, Reach.Y / Zoom)
            .With<TouchAreaGrabber>(grabber => grabber.m_Grabbable = handle);

        return Layered("List").At(origin).Scaled(Zoom)
            .With<Masker>(masker => masker.m_MaskBit = CardBit)
            .With(out list, list =>
            {
                Measure(list);
                list.m_Camera = camera;
                (list.m_ElementsMoveable, list.m_ElementsGrabbable) = (body, handle);
                (list.m_ScrollCenter, list.m_SelectedStateObject) = (centre.Object.Transform, highlight);
                list.m_ElementContainerTemplate = Unscaled($"Card{Card}", CardBit | WindowBit, read: WindowBit, write: CardBit);
                view.PlaceholderTemplate = Unscaled($"Placeholder{Card}", CardBit, read: CardBit, write: 0);
                (view.m_ItemScroller, view.m_VisibilityObserver) = (list, chest);
            })
            .Holding(elements, centre, Sounds((ScrollView.SelectElementAudio, "Select")));
    }

    // The list scales the whole cell to size its tile. What must keep its drawn size sits in a child that undoes that.
    private SceneObject Unscaled(string drawing, int reference, int read, int write) =>
        Layered(drawing).Holding(Shown(Dressing(drawing)).Scaled(1f / TileScale).Stencilled(reference, read, write)).Build();

    private void Measure(ScrollView list)
    {
        list.m_ScrollDirection = ScrollView.ScrollDirection.Horizontal;
        list.m_ShouldScroll = Scrolls;
        list.m_NumberOfSections = Rows;
        list.m_VisibleElements = Visible;
        list.m_CellSize = Cell;
        list.m_CellPadding = new(Units(18f));
        list.m_TetheredOffset = -Cell.X / 2f - Units(Peek);
        list.m_ScrollSize = new(Units(720f));
        list.m_LoadingRange = Units(468f);
        list.m_VisibilityRange = Units(486f);
        list.m_ElementsScale = TileScale / Cell.X;
        list.m_ElementsHorizontalAlignment = ScrollView.AlignmentHorizontal.Origin;
        list.m_ElementsVerticalAlignment = Alignment;
        list.m_SelectedStateScaleMultiple = Vector2.One / Cell;
    }
}
