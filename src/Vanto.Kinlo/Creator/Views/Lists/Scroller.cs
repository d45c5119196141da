/*
 * Lays items of differing sizes end to end along one axis, each centred in a container of its own,
 * and keeps the one nearest the scroll position selected. Each frame places the containers, then
 * moves the list, then selects. The order matters: placing sets the range that the motion is held
 * to, and selection compares positions after both have changed. Once a free list is slow enough,
 * selection also tethers it to the winner, which brings it to rest on an item.
 */
using VantoCore.Depth;
using VantoPlayset.Core;

namespace VantoKinlo.Creator.Views.Controls;

/// <summary>One row of items of any size, which always selects the item nearest to its scroll position and comes to rest on it.</summary>
public sealed class Scroller : ScrollingList
{
    /// <summary>
    /// Shrinks the selected item's distance so that a list halfway between two items does not
    /// flicker. With centres at 0 and 1 and the first selected, the second wins only beyond about
    /// 0.505.
    /// </summary>
    private const float SelectedAdvantage = 0.98f;

    [Authored] internal float m_ElementSpacing;
    [Authored] internal bool m_DoesSnapElementPositions;
    /// <summary>
    /// The share of the gap to its place that an item gains as velocity in each frame; unused while
    /// items snap.
    /// </summary>
    [Authored] internal float m_ElementResponse;
    [Authored] internal float m_ElementDamping;
    [Authored] internal DirectionMode m_ScrollDirection;
    [Authored] internal float m_MinTetherSpeed;
    [Authored] internal float m_MinSelectionSpeedDragging;
    /// <summary>
    /// Above this speed a free list keeps its old selection; zero or less means no limit.
    /// </summary>
    [Authored] internal float m_MinSelectionSpeedFree;

    private readonly List<ScrollElement> m_ScrollElements = [];

    /// <summary>Another item is selected.</summary>
    public event Action<SceneObject?>? SelectionDidChange;

    /// <summary>The axis of a scroller.</summary>
    public enum DirectionMode { Horizontal, Vertical }

    /// <summary>The selected item.</summary>
    public SceneObject? SelectedSceneObject
    {
        get;
        set
        {
            // Selecting the same item again raises no event, so the selection can be set in every
            // frame.
            if (field == value) return;
            field = value;
            SelectionDidChange?.Invoke(value);
        }
    }

    /// <summary>Where the selected item belongs in the row.</summary>
    public Vector2 SelectedSceneObjectLocalPosition { get; private set; }

    /// <summary>How many items there are.</summary>
    public int ElementCount => m_ScrollElements.Count;

    /// <summary>Whether items jump to their places rather than spring there.</summary>
    public bool DoesSnapElementPositions { get => m_DoesSnapElementPositions; set => m_DoesSnapElementPositions = value; }

    /// <summary>The axis, as a direction.</summary>
    public Vector2 ScrollDirection => ScrollVector;

    /// <summary>
    /// Scene Y grows upward, so the vertical axis is negated to make positions grow downward.
    /// </summary>
    public override Vector2 ScrollVector => m_ScrollDirection == DirectionMode.Horizontal ? Vector2.UnitX : -Vector2.UnitY;

    /// <summary>Appends an item where it stands; the next frame places it.</summary>
    public void Add(SceneObject item)
    {
        var container = new SceneObject($"{item.Name} Container", Elements.Transform);
        container.Add<Layer>();
        var element = new ScrollElement(container.Add<Moveable>());
        Fill(element, item);
        m_ScrollElements.Add(element);
    }

    /// <summary>Puts another item in the place of one, which is destroyed.</summary>
    public void Replace(SceneObject? existingItem, SceneObject newItem)
    {
        if (Find(existingItem) is not { } element) return;
        Fill(element, newItem);
        // The selection moves on before the old item is destroyed, so listeners are handed the new
        // one.
        if (SelectedSceneObject == existingItem) SelectedSceneObject = newItem;
        existingItem.Destroy();
        // The new item may differ in size and shift those after it, so the list jumps back onto
        // the selected one.
        ScrollTo(SelectedSceneObject, animated: false);
    }

    /// <summary>Takes an item out without destroying it.</summary>
    public void Remove(SceneObject? item)
    {
        if (Find(item) is not { } element) return;
        // The item must leave its container first, because the container is destroyed next.
        Cells.TakeOut(item!, ElementsLayer, Transform);
        element.ContainerMoveable.Object.Destroy();
        m_ScrollElements.Remove(element);
        // The tether may aim at a place that has shifted; the next selection sets a new one.
        IsTethered = false;
    }

    /// <summary>Destroys all items.</summary>
    public void Clear()
    {
        foreach (var element in m_ScrollElements) element.ContainerMoveable.Object.Destroy();
        m_ScrollElements.Clear();
        JumpTo(0f);
    }

    /// <summary>Scrolls to an item.</summary>
    public void ScrollTo(SceneObject? item, bool animated)
    {
        if (Find(item) is not { } element) return;
        if (animated)
        {
            Tether(PositionOf(element));
            return;
        }

        // Containers may be new or still springing, so they are put in place before the position
        // is read.
        PlaceElements(snap: true);
        JumpTo(PositionOf(element));
        // The jump has zeroed the speed, so no speed limit holds the selection back and listeners
        // hear of it before this returns.
        UpdateSelection();
    }

    /// <summary>Runs one frame.</summary>
    public void UpdateScroller()
    {
        PlaceElements(m_DoesSnapElementPositions);
        UpdateScroll();
        UpdateSelection();
    }

    protected override void OnAuthored()
    {
        base.OnAuthored();
        m_ElementSpacing = 0.2f;
        m_DoesSnapElementPositions = true;
        m_ElementResponse = 0.05f;
        m_ElementDamping = 0.3f;
        m_ScrollDirection = DirectionMode.Vertical;
        m_MinTetherSpeed = 0.025f;
    }

    protected override void OnFrame() => UpdateScroller();

    private ScrollElement? Find(SceneObject? item) => m_ScrollElements.Find(element => element.SceneObject == item);

    private float PositionOf(ScrollElement element) => Along(element.ContainerMoveable.LocalPosition);

    private void Fill(ScrollElement element, SceneObject item)
    {
        var bounds = Cells.Measure(item);
        // The container goes to the item's visual centre, and the item is then offset by the same
        // centre, so positions in the row refer to middles even if the item's origin lies
        // elsewhere.
        element.ContainerMoveable.Position = item.Transform.PointToScene(bounds.Center).XY();
        Cells.Put(item, element.ContainerMoveable.Object.GetOrAdd<Layer>());
        item.Transform.LocalXY = -bounds.Center.XY();
        (element.SceneObject, element.Size) = (item, MathF.Abs(Along(bounds.Size.XY())));
    }

    private void PlaceElements(bool snap)
    {
        var edge = 0f;
        foreach (var element in m_ScrollElements)
        {
            // Positions are centres: sizes 1 and 2 with a spacing of 0.2 give 0.5 and 2.2, which
            // are also the ends of the range.
            var along = edge + element.Size * 0.5f;
            var (target, body) = (along * ScrollVector, element.ContainerMoveable);
            ElementsRange = new(element == m_ScrollElements[0] ? along : ElementsRange.X, along);
            if (element.SceneObject == SelectedSceneObject) SelectedSceneObjectLocalPosition = target;
            edge += element.Size + m_ElementSpacing;

            if (snap)
            {
                body.LocalPosition = target;
                continue;
            }

            body.LocalVelocity += (target - body.LocalPosition) * m_ElementResponse;
            body.Damp(Maths.Clamp01(m_ElementDamping));
            body.ApplyVelocity();
        }
    }

    private void UpdateSelection()
    {
        (ScrollElement? Element, float Distance) nearest = (null, float.MaxValue);
        foreach (var element in m_ScrollElements)
        {
            var distance = MathF.Abs(ScrollPosition - PositionOf(element));
            if (element.SceneObject == SelectedSceneObject) distance *= SelectedAdvantage;
            // On equal distances the earlier item wins.
            if (distance < nearest.Distance) nearest = (element, distance);
        }

        if (nearest.Element is not { } winner) return;
        var (speed, limit) = (MathF.Abs(ScrollVelocity), IsGrabbed ? m_MinSelectionSpeedDragging : m_MinSelectionSpeedFree);
        if (limit <= 0f || speed <= limit) SelectedSceneObject = winner.SceneObject;
        // A held or already tethered list is left alone, so a running animated scroll keeps its
        // goal.
        if (!IsGrabbed && !IsTethered && speed < m_MinTetherSpeed) Tether(PositionOf(winner));
    }

    private sealed class ScrollElement(Moveable containerMoveable)
    {
        public Moveable ContainerMoveable => containerMoveable;

        public SceneObject? SceneObject { get; set; }

        /// <summary>
        /// The extent along the axis, measured when the item is put in; later scaling does not
        /// change it.
        /// </summary>
        public float Size { get; set; }
    }
}
