/*
 * Fills a scroll list with one placeholder for each option and later swaps it for the tile that
 * RequestItemOption delivers. InitializeItemOptions builds the cells; UpdateAllItemOptions then
 * finds the placeholders that are due, RequestTile asks for their tiles and PlaceTile puts each
 * answer into its cell. All of them work on m_ItemOptions, which is kept in option order, so that
 * an entry's position equals its Index. A pick in the list goes out as ItemOptionDidChange with
 * that index.
 */
using VantoKinlo.Creator.Views.Controls;
using VantoKinlo.Utils;

namespace VantoKinlo.Creator.Views;

/// <summary>A list of options that begins as placeholders and asks for each real tile once, when it is about to be seen.</summary>
public abstract class ItemStepView : SlidingStepView, IPlainItemStepView
{
    /// <summary>What stands in a cell until its tile has come.</summary>
    [Authored] public SceneObject? PlaceholderTemplate;

    [Authored] internal ViewVisibilityObserver? m_VisibilityObserver;
    [Authored] internal ScrollView? m_ItemScroller;

    private readonly List<OptionData> m_ItemOptions = [];

    public event Action<ICharacterCreatorStepView, int>? ItemOptionDidChange;

    public OptionRequest? RequestItemOption { get; set; }

    /// <summary>Whether the view has ever been fully shown.</summary>
    public bool HasBeenViewed { get; private set; }

    public int SelectedObjectIndex => ItemScroller.SelectedIndex;

    /// <summary>The list.</summary>
    public ScrollView ItemScroller => this.CachedInChildren(ref m_ItemScroller, includeInactive: true)
        ?? throw new InvalidOperationException($"{this} has no scroll view.");

    /// <summary>
    /// Without an observer the view counts as visible, so its tiles still load.
    /// </summary>
    private bool IsVisible => m_VisibilityObserver.OrNull() is not { IsVisible: false };

    public void InitializeItemOptions(CreatorOptionDetail[] optionDetails, int selectedIndex)
    {
        ClearAllItemOptions();
        for (var i = 0; i < optionDetails.Length; i++)
        {
            // Without a template an empty object takes the cell, because PlaceTile needs something
            // there to replace.
            var placeholder = PlaceholderTemplate?.Clone(Transform) ?? new("Placeholder", Transform);
            placeholder.SetLayer(Object.RenderLayer);
            placeholder.SetActive(true);
            ItemScroller.Add(placeholder);
            m_ItemOptions.Add(new(i, placeholder));
        }

        SelectItemOption(selectedIndex, animated: false);
        // A new option decides where the list scrolls, but not what is selected: with option 2
        // selected and option 6 the first new one, 2 stays selected and the list scrolls to 6. If
        // none is new, FindIndex gives -1 and the selected option is scrolled to.
        var firstNew = Array.FindIndex(optionDetails, detail => detail.IsNew);
        ItemScroller.ScrollTo(TileAt(firstNew >= 0 ? firstNew : selectedIndex), animated: false);

        // Last, so that only the tiles at the place just scrolled to are asked for.
        UpdateAllItemOptions();
    }

    public void SelectItemOption(int index, bool animated)
    {
        // An index without a tile, such as -1 or any index in an empty list, clears the selection.
        if (TileAt(index) is { } tile) ItemScroller.SetSelectedObject(tile, animated);
        else ItemScroller.ClearSelectedObject();
    }

    // Parts that a tile has gained since it was placed are not cropped yet.
    public void ItemOptionWasModified(int index)
    {
        if (m_ItemOptions.ElementAtOrDefault(index) is { IsLoaded: true, SceneObject: var tile } && tile.IsAlive())
            ItemScroller.UpdateElementMaterials(tile);
    }

    public void ClearAllItemOptions()
    {
        ItemScroller.Clear();
        m_ItemOptions.Clear();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ItemScroller.SelectionDidChange += OnItemPicked;
        m_VisibilityObserver?.DidBecomeVisible += OnDidBecomeVisible;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Reads the field, because the property would search for a scroll view here and throw if
        // there were none.
        m_ItemScroller?.SelectionDidChange -= OnItemPicked;
        m_VisibilityObserver?.DidBecomeVisible -= OnDidBecomeVisible;
    }

    protected override void OnFrame() => UpdateAllItemOptions();

    private protected override void OnShown()
    {
        HasBeenViewed = true;
        base.OnShown();
    }

    private SceneObject? TileAt(int index) => m_ItemOptions.ElementAtOrDefault(index)?.SceneObject;

    private void OnDidBecomeVisible(ViewVisibilityObserver observer) => UpdateAllItemOptions();

    private void OnItemPicked(SceneObject? tile)
    {
        // Finds picks of placeholders and of loaded tiles alike, since PlaceTile keeps SceneObject
        // on whatever stands in the cell.
        if (m_ItemOptions.Find(option => option.SceneObject == tile) is { } picked) ItemOptionDidChange?.Invoke(this, picked.Index);
    }

    private void UpdateAllItemOptions()
    {
        if (!IsVisible) return;
        var list = ItemScroller;
        for (var i = 0; i < m_ItemOptions.Count; i++)
        {
            var option = m_ItemOptions[i];
            if (!option.IsPlaceholder) continue;
            // Once set, the flag stays set, so an option that was seen and scrolled away is still
            // asked for as soon as ShouldElementLoad agrees. If the list shows at least as many
            // elements as there are options, say 6 for 5, all of them are due at once.
            option.ShouldOptionLoad |= list.NumberOfVisibleElements >= m_ItemOptions.Count || list.IsElementVisible(option.SceneObject);
            if (option.ShouldOptionLoad && list.ShouldElementLoad(option.SceneObject)) RequestTile(option);
        }
    }

    private void RequestTile(OptionData option)
    {
        // With no handler set the option remains a placeholder, so a later pass tries again.
        if (RequestItemOption is not { } request) return;
        // Cleared before the call, so that no later pass asks a second time while the tile is on
        // its way.
        option.IsPlaceholder = false;
        request(option.Index, (_, tile) => PlaceTile(option, tile));
    }

    private void PlaceTile(OptionData option, SceneObject? tile)
    {
        if (!tile.IsAlive()) return;

        // The list was rebuilt while the tile was being made: left alone, it would stand about in the room.
        if (!this.IsAlive() || !m_ItemOptions.Contains(option))
        {
            tile.Destroy();
            return;
        }

        tile.SetLayer(Object.RenderLayer);
        // Replace finds the cell by the object standing in it, so SceneObject may change only
        // afterwards.
        ItemScroller.Replace(option.SceneObject, tile);
        (option.SceneObject, option.IsLoaded) = (tile, true);
    }

    /// <summary>
    /// Compared by reference: PlaceTile thereby tells an option of an earlier list from the one
    /// that now has the same index.
    /// </summary>
    private sealed class OptionData(int index, SceneObject placeholder)
    {
        public int Index => index;

        public SceneObject SceneObject { get; set; } = placeholder;

        /// <summary>
        /// True until the tile is asked for, not until it arrives; the arrival is what IsLoaded
        /// records.
        /// </summary>
        public bool IsPlaceholder { get; set; } = true;

        public bool ShouldOptionLoad { get; set; }

        public bool IsLoaded { get; set; }
    }
}
