using VantoAudio;
using VantoCore.Depth;
using VantoPlayset.Core;

namespace VantoKinlo.Creator.Views.Controls;

/// <summary>A list of tiles in one or two rows. It shows only the cells near its centre, and says which are worth loading.</summary>
public sealed class ScrollView : ScrollingList, IControlView
{
    /// <summary>The sound of a tap that selects.</summary>
    public const string SelectElementAudio = "Select";

    private const float MinTetherSpeed = 0.025f;

    [Authored] internal ScrollDirection m_ScrollDirection;
    [Authored] internal bool m_ShouldScroll = true;
    [Authored] internal int m_NumberOfSections = 1;
    [Authored] internal Vector2 m_CellPadding;
    [Authored] internal Vector2 m_CellSize;
    [Authored] internal Transform? m_ScrollCenter;
    [Authored] internal Vector2 m_ScrollSize = new(2f, 2.3f);
    [Authored] internal float m_VisibilityRange = 2.5f;
    [Authored] internal float m_LoadingRange = 2.2f;
    [Authored] internal float m_TetheredOffset;
    [Authored] internal AlignmentHorizontal m_ElementsHorizontalAlignment = AlignmentHorizontal.Center;
    [Authored] internal AlignmentVertical m_ElementsVerticalAlignment = AlignmentVertical.Middle;
    [Authored] internal int m_VisibleElements;
    [Authored] internal float m_ElementsScale = 1f;
    [Authored] internal SceneObject? m_ElementContainerTemplate;
    [Authored] internal bool m_DisableElementLookTargets;
    [Authored] internal bool m_UseSelectedStateObject = true;
    [Authored] internal SceneObject? m_SelectedStateObject;
    [Authored] internal Vector2 m_SelectedStateOffset;
    [Authored] internal Vector2 m_SelectedStateScaleMultiple = Vector2.One;

    private readonly List<Selectable> m_ScrollElements = [];
    private readonly Dictionary<SceneObject, Selectable> m_ScrollElementLookup = [];
    private readonly ScrollStops m_Stops = new();
    private Selectable? m_SelectedObject;
    private AudioSet? m_AudioSet;
    private Masker? m_Masker;
    private MaterialSwapper? m_MaterialSwapper;

    public event Action<SceneObject?>? SelectionDidChange;

    /// <summary>The axis of a list.</summary>
    public enum ScrollDirection { Horizontal, Vertical }

    /// <summary>How a tile sits across its cell.</summary>
    public enum AlignmentHorizontal { Left, Center, Right, Origin }

    /// <summary>How high a tile sits in its cell.</summary>
    public enum AlignmentVertical { Bottom, Middle, Top, Origin }

    public int SelectedIndex { get; set; } = -1;

    public SceneObject? SelectedSceneObject => m_SelectedObject.OrNull()?.Element;

    /// <summary>Whether taps may select.</summary>
    public bool CanSelect { get; set; } = true;

    /// <summary>Whether the list runs sideways.</summary>
    public bool IsHorizontal => m_ScrollDirection == ScrollDirection.Horizontal;

    /// <summary>Whether the list runs downward.</summary>
    public bool IsVertical => !IsHorizontal;

    /// <summary>How many tiles are kept ready beyond those that fit.</summary>
    public int VisibleItemBuffer => m_NumberOfSections * 2;

    /// <summary>How many tiles can be in sight at once.</summary>
    public int NumberOfVisibleElements => m_NumberOfSections * m_VisibleElements + VisibleItemBuffer;

    public override Vector2 ScrollVector => IsHorizontal ? Vector2.UnitX : -Vector2.UnitY;

    public override Camera? Camera => m_Camera = m_Camera.OrNull() ?? Camera.Main;

    private ScrollGrid Grid => new(IsHorizontal, m_NumberOfSections, m_CellSize, m_CellPadding);

    private Vector2 ScrollCenter => m_ScrollCenter.OrNull()?.XY ?? Transform.XY + ScrollVector * (Grid.Pitch * m_VisibleElements * 0.5f);

    private SceneObject? Highlight => m_UseSelectedStateObject ? m_SelectedStateObject.OrNull() : null;

    /// <summary>The cell of an item.</summary>
    public Selectable? GetSelectableByObject(SceneObject? item) =>
        item is null ? null : m_ScrollElementLookup.GetValueOrDefault(item).OrNull();

    /// <summary>Whether an item's cell is switched on.</summary>
    public bool IsElementVisible(SceneObject? item) => GetSelectableByObject(item) is { Cell.ActiveSelf: true };

    /// <summary>Whether an item is near enough to the centre to be worth loading.</summary>
    public bool ShouldElementLoad(SceneObject? item) => GetSelectableByObject(item) is { } element && IsWithin(element, m_LoadingRange);

    /// <summary>Gives an item a cell at the end, shrunk so that it fits.</summary>
    public void Add(SceneObject item)
    {
        var cell = m_ElementContainerTemplate.OrNull()?.Clone(Elements.Transform) ?? new("", Elements.Transform);
        cell.Name = $"{item.Name} Container {m_ScrollElements.Count}";
        Cells.SetupTouchAreas(cell, Camera);
        if (m_DisableElementLookTargets) cell.GetInChildren<Grabbable>(includeInactive: true)?.Enabled = false;

        var layer = cell.GetOrAdd<Layer>();
        var element = cell.GetInChildren<Selectable>() ?? cell.Add<Selectable>();
        element.ContainerMoveable = cell.GetOrAdd<Moveable>();
        element.Cell = cell;
        Cells.Put(cell, ElementsLayer);

        // The layer counts only cells that are switched on, and would put this one behind the others. Their tiles would then show on its
        // card too: all cards share one stencil bit.
        cell.Transform.SiblingIndex = Elements.Transform.ChildCount - 1;
        Fill(element, item, Grid.ScaleToFit(Cells.Measure(item).Size));
        m_ScrollElements.Add(element);
        UpdateElementPositions();
        layer.Object.SetActive(!m_ShouldScroll);
    }

    /// <summary>Puts a real tile in the place of its placeholder, which is destroyed.</summary>
    public void Replace(SceneObject? existingItem, SceneObject newItem)
    {
        if (GetSelectableByObject(existingItem) is not { } element) return;
        m_ScrollElementLookup.Remove(existingItem!);
        if (existingItem != newItem) existingItem.Destroy();

        var scale = MathF.Min(m_CellSize.X, m_CellSize.Y) * m_ElementsScale;
        Fill(element, newItem, scale);
        Cells.SetupTouchAreas(newItem, Camera);
        UpdateElementPositions();
        newItem.Transform.LocalXY = Grid.Align(Cells.Measure(newItem), scale, m_ElementsHorizontalAlignment, m_ElementsVerticalAlignment);
        UpdateElementMaterials(newItem);
        ToggleSelectableMesh(element);
    }

    /// <summary>Gives what an item draws the materials and the mask of this list.</summary>
    public void UpdateElementMaterials(SceneObject item)
    {
        this.CachedInChildren(ref m_MaterialSwapper)?.SwapMaterials(item);
        this.CachedInChildren(ref m_Masker)?.Mask(item);
    }

    /// <summary>Takes an item out without destroying it; the other cells stay put until the next layout.</summary>
    public void Remove(SceneObject? item)
    {
        if (GetSelectableByObject(item) is not { } element) return;
        Cells.TakeOut(item!, ElementsLayer, Transform);
        m_ScrollElementLookup.Remove(item!);
        m_ScrollElements.Remove(element);
        element.Cell.Destroy();
        IsTethered = false;
    }

    /// <summary>Destroys all cells with their items.</summary>
    public void Clear()
    {
        foreach (var element in m_ScrollElements) element.Cell.Destroy();
        m_ScrollElements.Clear();
        m_ScrollElementLookup.Clear();
        UpdateElementPositions();
        JumpTo(0f);
        ClearSelectedObject();
    }

    public void SetSelectedObject(SceneObject? selectedObject, bool isAnimated)
    {
        if (GetSelectableByObject(selectedObject) is not { } element) return;
        UpdateElementPositions();
        Select(element);
    }

    /// <summary>Selects nothing.</summary>
    public void ClearSelectedObject() => Select(null);

    /// <summary>Scrolls to the stop at which an item comes first.</summary>
    public void ScrollTo(SceneObject? item, bool animated)
    {
        if (!m_ShouldScroll || GetSelectableByObject(item) is not { } element) return;
        var stop = m_Stops.AtOrAfter(Along(element.Cell!.Transform.LocalXY) - Grid.Size);
        if (animated) Tether(stop);
        else JumpTo(stop);
    }

    public void SetLock(bool isLocked) => Release(ElementsGrabbable, Touch);

    public void UpdateControlView()
    {
        if (m_ScrollElements.Count > 0 && !IsGrabbed && !IsTethered && MathF.Abs(ScrollVelocity) < MinTetherSpeed)
            Tether(m_Stops.Nearest(ScrollPosition));
        if (m_ShouldScroll) UpdateScroll();
        foreach (var element in m_ScrollElements) element.Cell!.SetActive(IsWithin(element, m_VisibilityRange));
    }

    protected override void OnAuthored()
    {
        base.OnAuthored();
        m_ScrollDirection = ScrollDirection.Vertical;
        m_CellPadding = new(0.1f);
        m_CellSize = Vector2.One;
        m_TetheredOffset = 3f;
        m_VisibleElements = 4;
    }

    protected override void OnCreated() => Cells.SetupTouchAreas(Object, Camera);

    protected override void OnFrame() => UpdateControlView();

    private protected override void OnTap(Vector2 scenePoint)
    {
        if (!Cells.IsInPlace(this)) return;
        var first = Grid.RowAt(GetScrollFromScenePosition(scenePoint), m_ScrollElements.Count) * m_NumberOfSections;
        var row = m_ScrollElements.Skip(first).Take(m_NumberOfSections);
        if (row.MinBy(element => Vector2.Distance(element.Cell!.Transform.XY, scenePoint)) is not { } tapped) return;

        if (CanSelect && tapped != m_SelectedObject)
        {
            Select(tapped);
            SelectionDidChange?.Invoke(tapped.Element);
            this.CachedInChildren(ref m_AudioSet, includeInactive: true)?.Play(SelectElementAudio);
        }

        BringIntoView(tapped);
    }

    private void BringIntoView(Selectable element)
    {
        // A listener may have rebuilt the list.
        if (!m_ScrollCenter.IsAlive() || m_ScrollElements.IndexOf(element) is not (>= 0 and var index)) return;

        var offCentre = Along(element.Cell!.Transform.LocalXY) - GetScrollFromScenePosition(m_ScrollCenter.XY);
        var room = (MathF.Abs(Along(m_ScrollSize)) - Grid.Pitch) * 0.5f;
        var before = m_VisibleElements / m_NumberOfSections is > 1 and var rows ? rows : 0;
        if (offCentre < -room) ScrollTo(element.Element, animated: true);
        else if (offCentre > room) ScrollTo(m_ScrollElements[Math.Max(index - before, 0)].Element, animated: true);
    }

    private bool IsWithin(Selectable element, float range) => MathF.Abs(Along(element.Cell!.Transform.XY - ScrollCenter)) <= range;

    private void Fill(Selectable element, SceneObject item, float scale)
    {
        Cells.Put(item, element.Cell!.GetOrAdd<Layer>());
        element.Cell.Transform.LocalScale = new(scale, scale, 1f);
        element.Element = item;
        m_ScrollElementLookup[item] = element;
    }

    private void UpdateElementPositions()
    {
        var grid = Grid;
        for (var i = 0; i < m_ScrollElements.Count; i++) m_ScrollElements[i].ContainerMoveable!.LocalPosition = grid.PlaceOf(i);
        var holdsRowBack = m_VisibleElements / m_NumberOfSections % 2 == 0;
        m_Stops.Rebuild(grid.RowsOf(m_ScrollElements.Count), grid.Along(0) + m_TetheredOffset, grid.Pitch, holdsRowBack);
        ElementsRange = new(0f, m_Stops.End);
    }

    private void Select(Selectable? selected)
    {
        m_SelectedObject = selected;
        SelectedIndex = selected is null ? -1 : m_ScrollElements.IndexOf(selected);
        if (selected is null || !m_UseSelectedStateObject) m_ScrollElements.ForEach(ToggleSelectableMesh);
        if (Highlight is not { } highlight) return;

        highlight.SetActive(selected is not null);
        if (selected is null) return;
        highlight.Transform.LocalScale = (m_CellSize * m_SelectedStateScaleMultiple).WithZ(1f);
        highlight.Transform.LocalXY = selected.Cell!.Transform.LocalXY + m_SelectedStateOffset;
    }

    private void ToggleSelectableMesh(Selectable element)
    {
        if (element.MeshToggle is { IsToggleable: true } toggle && toggle.IsSelected != (element == m_SelectedObject)) toggle.Toggle();
    }
}
