/*
 * Bundles several ItemStepViews into one step and addresses each by its position in Views. Callers
 * fetch a delegate for one view and use it without knowing the view itself. In the other
 * direction, picks made while this step is enabled pass through OnItemPicked, which adds the
 * view's index.
 */
namespace VantoKinlo.Creator.Views;

/// <summary>Holds several item views, hands out callbacks bound to one of them, and tags their picks with their index.</summary>
public abstract class MultiItemStepView : SlidingStepView, IMultiItemStepView
{
    public event Action<int, int>? ItemOptionDidChange;

    private protected abstract ItemStepView[] Views { get; }

    public Action<CreatorOptionDetail[], int> GetInitializeItemOptions(int viewIndex) => Views[viewIndex].InitializeItemOptions;

    /// <summary>
    /// Ignores the index passed with the request, as the view is already bound. The handler is read
    /// at each call, so one set or cleared later takes effect, and without one nothing happens.
    /// </summary>
    public TabOptionRequest GetRequestItemOption(int viewIndex) =>
        (_, index, completed) => Views[viewIndex].RequestItemOption?.Invoke(index, completed);

    public void SetRequestItemOption(int viewIndex, TabOptionRequest func) =>
        Views[viewIndex].RequestItemOption = (index, completed) => func(viewIndex, index, completed);

    public void ClearRequestItemOption(int viewIndex) => Views[viewIndex].RequestItemOption = null;

    public Action<int, bool> GetSelectItemOption(int viewIndex) => Views[viewIndex].SelectItemOption;

    public Action<int> GetItemOptionWasModified(int viewIndex) => Views[viewIndex].ItemOptionWasModified;

    public Action GetClearAllItemOptions(int viewIndex) => Views[viewIndex].ClearAllItemOptions;

    public bool HasBeenViewed(int viewIndex) => Views[viewIndex].HasBeenViewed;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        foreach (var view in Views) view.ItemOptionDidChange += OnItemPicked;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        foreach (var view in Views) view.ItemOptionDidChange -= OnItemPicked;
    }

    private protected int IndexOf(ICharacterCreatorStepView view) => Array.IndexOf(Views, view);

    /// <summary>
    /// Stores what it finds in the caller's field, so that later calls return the same array and
    /// the view indices hold. An empty result is not kept: the next call searches again.
    /// </summary>
    private protected T[] AuthoredOrBelow<T>(ref T[] views) where T : ItemStepView =>
        views.Length > 0 ? views : views = [.. Object.GetAllInChildren<T>()];

    private protected void HideAllViews()
    {
        foreach (var view in Views) view.Hide(animated: false);
    }

    private void OnItemPicked(ICharacterCreatorStepView view, int index) => ItemOptionDidChange?.Invoke(IndexOf(view), index);
}
