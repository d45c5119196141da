/*
 * Presents a generic view with several lists under the accessory names that the step expects.
 * Calls go inwards to the wrapped view with the position of the list, and picks come back out
 * through OnItemPicked while this component is enabled. If there is no wrapped view, setters do
 * nothing, getters return null and the flags read false.
 */
namespace VantoKinlo.Creator.Views;

/// <summary>The view of the accessories step: one list for each place where something can be worn or held.</summary>
public sealed class AccessoriesStepView : StepViewAdapter, IAccessoriesStepView
{
    [Authored] internal MultiPlainItemStepView? m_MultiPlainItemStepView;

    /// <summary>
    /// Carries two positions and no sender, unlike the events of views with one list: first the
    /// list, then the option in it.
    /// </summary>
    public event Action<int, int>? AccessoryOptionDidChange;

    public override bool AllowRandomCharacterPreviewReactions => Wrapped is { AllowRandomCharacterPreviewReactions: true };

    private protected override MultiPlainItemStepView? Wrapped => this.CachedInChildren(ref m_MultiPlainItemStepView);

    /// <summary>
    /// Returns the delegate that fills one list rather than filling it, so a caller can hold on to
    /// it; it has to allow for null.
    /// </summary>
    public Action<CreatorOptionDetail[], int>? GetInitializeAccessoryOptions(int viewIndex) => Wrapped?.GetInitializeItemOptions(viewIndex);

    public TabOptionRequest? GetRequestAccessoryOption(int viewIndex) => Wrapped?.GetRequestItemOption(viewIndex);

    public void SetRequestAccessoryOption(int viewIndex, TabOptionRequest func) => Wrapped?.SetRequestItemOption(viewIndex, func);

    public void ClearRequestAccessoryOption(int viewIndex) => Wrapped?.ClearRequestItemOption(viewIndex);

    public Action<int, bool>? GetSelectAccessoryOption(int viewIndex) => Wrapped?.GetSelectItemOption(viewIndex);

    public Action<int>? GetAccessoryOptionWasModified(int viewIndex) => Wrapped?.GetItemOptionWasModified(viewIndex);

    public Action? GetClearAllAccessoryOptions(int viewIndex) => Wrapped?.GetClearAllItemOptions(viewIndex);

    public bool HasBeenViewed(int viewIndex) => Wrapped?.HasBeenViewed(viewIndex) ?? false;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Paired with the removal in OnDisabled; without that, enabling the view a second time
        // would report each pick twice.
        Wrapped?.ItemOptionDidChange += OnItemPicked;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Wrapped?.ItemOptionDidChange -= OnItemPicked;
    }

    /// <summary>
    /// A pick of option 3 in list 1 is raised as (1, 3).
    /// </summary>
    private void OnItemPicked(int viewIndex, int index) => AccessoryOptionDidChange?.Invoke(viewIndex, index);
}
