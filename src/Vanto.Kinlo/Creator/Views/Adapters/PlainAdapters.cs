/*
 * Four steps that differ only in their names: each maps the members of its own interface onto the
 * one plain list found by PlainViewAdapter. Calls go straight to that list and do nothing when
 * there is none. Picks come back through the inherited ItemPicked, which the list feeds only while
 * the adapter is enabled.
 */
namespace VantoKinlo.Creator.Views;

/// <summary>The view of the hat step.</summary>
public sealed class HatStepView : PlainViewAdapter, IHatStepView
{
    public event Action<ICharacterCreatorStepView, int>? HatOptionDidChange
    {
        // Handlers are stored in the inherited event itself, so they stay attached while the
        // adapter is disabled; they merely hear nothing until it is enabled again.
        add => ItemPicked += value;
        remove => ItemPicked -= value;
    }

    public OptionRequest? RequestHatOption { get => Request; set => Request = value; }

    /// <summary>
    /// The selected index is handed on unchecked, so any rule about its range lies with the list.
    /// </summary>
    public void InitializeHatOptions(CreatorOptionDetail[] optionDetails, int selectedIndex) =>
        Items?.InitializeItemOptions(optionDetails, selectedIndex);

    public void SelectHatOption(int index, bool animated) => Items?.SelectItemOption(index, animated);

    public void ClearAllHatOptions() => Items?.ClearAllItemOptions();

    public void HatOptionWasModified(int index) => Items?.ItemOptionWasModified(index);
}

/// <summary>The view of the footwear step.</summary>
public sealed class FootwearStepView : PlainViewAdapter, IFootwearStepView
{
    public event Action<ICharacterCreatorStepView, int>? FootwearOptionDidChange
    {
        // The sender that handlers receive is this adapter, not the inner list.
        add => ItemPicked += value;
        remove => ItemPicked -= value;
    }

    /// <summary>
    /// A request set while there is no list is lost, so it has to be set again once there is one.
    /// </summary>
    public OptionRequest? RequestFootwearOption { get => Request; set => Request = value; }

    public void InitializeFootwearOptions(CreatorOptionDetail[] optionDetails, int selectedIndex) =>
        Items?.InitializeItemOptions(optionDetails, selectedIndex);

    public void SelectFootwearOption(int index, bool animated) => Items?.SelectItemOption(index, animated);

    public void ClearAllFootwearOptions() => Items?.ClearAllItemOptions();

    public void FootwearOptionWasModified(int index) => Items?.ItemOptionWasModified(index);
}

/// <summary>The view of the head shape step.</summary>
public sealed class HeadShapeView : PlainViewAdapter, IHeadShapeStepView
{
    public event Action<ICharacterCreatorStepView, int>? HeadOptionDidChange
    {
        add => ItemPicked += value;
        remove => ItemPicked -= value;
    }

    public OptionRequest? RequestHeadOption { get => Request; set => Request = value; }

    public void InitializeHeadOptions(CreatorOptionDetail[] optionDetails, int selectedIndex) =>
        Items?.InitializeItemOptions(optionDetails, selectedIndex);

    /// <summary>
    /// Raises nothing itself; HeadOptionDidChange follows only if the list reports a change.
    /// </summary>
    public void SelectHeadOption(int index, bool animated) => Items?.SelectItemOption(index, animated);

    public void ClearAllHeadOptions() => Items?.ClearAllItemOptions();

    public void HeadOptionWasModified(int index) => Items?.ItemOptionWasModified(index);
}

/// <summary>The view of the single accessory step.</summary>
public sealed class AccessoryStepView : PlainViewAdapter, IAccessoryStepView
{
    public event Action<ICharacterCreatorStepView, int>? AccessoryOptionDidChange
    {
        // If the list reports index 3, OnItemPicked raises ItemPicked with this adapter and 3, and
        // that is what handlers added here receive.
        add => ItemPicked += value;
        remove => ItemPicked -= value;
    }

    public OptionRequest? RequestAccessoryOption { get => Request; set => Request = value; }

    public void InitializeAccessoryOptions(CreatorOptionDetail[] optionDetails, int selectedIndex) =>
        Items?.InitializeItemOptions(optionDetails, selectedIndex);

    public void SelectAccessoryOption(int index, bool animated) => Items?.SelectItemOption(index, animated);

    public void ClearAllAccessoryOptions() => Items?.ClearAllItemOptions();

    /// <summary>
    /// The index is the option's position in the list, passed on as it is.
    /// </summary>
    public void AccessoryOptionWasModified(int index) => Items?.ItemOptionWasModified(index);
}
