/*
 * Gives one generic view, with a list of items and a colour wheel, the member names that each
 * step's interface asks for. Calls from a step go to Items, and do nothing when that is null;
 * picks come back through ItemPicked and ColorPicked of the base class, to which the public events
 * attach their handlers. The classes hold no options or selection themselves. Six of them get
 * Items from ColoredItemViewAdapter, while the wheelchair view finds its own.
 */
namespace VantoKinlo.Creator.Views;

/// <summary>The view of the body step.</summary>
public sealed class BodyStepView : ColoredItemViewAdapter, IBodyStepView
{
    /// <summary>
    /// Has accessors instead of storage: a handler added here joins ItemPicked directly and has to
    /// be removed with an equal delegate.
    /// </summary>
    public event Action<ICharacterCreatorStepView, int>? BodyOptionDidChange
    {
        add => ItemPicked += value;
        remove => ItemPicked -= value;
    }

    /// <summary>
    /// The index is a position on the wheel, not in the list of bodies, which is why the two kinds
    /// of pick stay on separate events.
    /// </summary>
    public event Action<ICharacterCreatorStepView, int>? SkinColorOptionDidChange
    {
        add => ColorPicked += value;
        remove => ColorPicked -= value;
    }

    /// <summary>
    /// Holds one delegate at a time: setting it replaces the earlier one, and null takes it away.
    /// </summary>
    public OptionRequest? RequestBodyOption { get => Request; set => Request = value; }

    /// <summary>
    /// Bodies come as a bare count, without the option details that the other views receive, and
    /// there is no member to report that one was modified.
    /// </summary>
    public void InitializeBodyOptions(int count, int selectedIndex) => Items?.InitializeItemOptions(count, selectedIndex);

    public void SelectBodyOption(int index, bool animated) => Items?.SelectItemOption(index, animated);

    /// <summary>
    /// Empties the list alone; the wheel keeps its colours until ClearAllSkinColorOptions is
    /// called.
    /// </summary>
    public void ClearAllBodyOptions() => Items?.ClearAllItemOptions();

    public void InitializeSkinColorOptions(Rgba[] colors, int selectedIndex) =>
        Items?.InitializeColorOptions(colors, selectedIndex);

    public void SelectSkinColorOption(int index, bool animated) => Items?.SelectColorOption(index, animated);

    public void ClearAllSkinColorOptions() => Items?.ClearAllColorOptions();
}

/// <summary>The view of the clothing step.</summary>
public sealed class ClothingStepView : ColoredItemViewAdapter, IClothingStepView
{
    /// <summary>
    /// Clothing picks share ItemPicked with whatever else attaches to this instance; other views
    /// have their own, so no pick crosses from one step's view to another.
    /// </summary>
    public event Action<ICharacterCreatorStepView, int>? ClothingOutfitOptionDidChange
    {
        add => ItemPicked += value;
        remove => ItemPicked -= value;
    }

    public event Action<ICharacterCreatorStepView, int>? ClothingColorOptionDidChange
    {
        add => ColorPicked += value;
        remove => ColorPicked -= value;
    }

    /// <summary>
    /// Reads and writes the base class's Request, so there is no second copy here that could differ
    /// from it.
    /// </summary>
    public OptionRequest? RequestClothingOutfitOption { get => Request; set => Request = value; }

    /// <summary>
    /// Takes the details and the selection in one call, so the list does not have to be filled
    /// first and selected afterwards.
    /// </summary>
    public void InitializeClothingOutfitOptions(CreatorOptionDetail[] optionDetails, int selectedIndex) =>
        Items?.InitializeItemOptions(optionDetails, selectedIndex);

    public void SelectClothingOutfitOption(int index, bool animated) => Items?.SelectItemOption(index, animated);

    public void ClearAllClothingOutfitOptions() => Items?.ClearAllItemOptions();

    /// <summary>
    /// Names one option by its position and passes no new details along, in contrast to a full
    /// initialization.
    /// </summary>
    public void ClothingOutfitOptionWasModified(int index) => Items?.ItemOptionWasModified(index);

    /// <summary>
    /// Fills the wheel without touching the list, so colours can be replaced while the same outfits
    /// stay in place.
    /// </summary>
    public void InitializeClothingColorOptions(Rgba[] options, int selectedIndex) =>
        Items?.InitializeColorOptions(options, selectedIndex);

    public void SelectClothingColorOption(int index, bool animated) => Items?.SelectColorOption(index, animated);

    public void ClearAllClothingColorOptions() => Items?.ClearAllColorOptions();
}

/// <summary>The view of the eyewear step.</summary>
public sealed class EyewearStepView : ColoredItemViewAdapter, IEyewearStepView
{
    public event Action<ICharacterCreatorStepView, int>? EyewearOutfitOptionDidChange
    {
        add => ItemPicked += value;
        remove => ItemPicked -= value;
    }

    /// <summary>
    /// The sender is typed as the common view interface, so one handler signature fits the events
    /// of all these views.
    /// </summary>
    public event Action<ICharacterCreatorStepView, int>? EyewearColorOptionDidChange
    {
        add => ColorPicked += value;
        remove => ColorPicked -= value;
    }

    public OptionRequest? RequestEyewearOutfitOption { get => Request; set => Request = value; }

    /// <summary>
    /// The index refers to a position in the array passed with it, so both must come from the same
    /// state of the list.
    /// </summary>
    public void InitializeEyewearOutfitOptions(CreatorOptionDetail[] optionDetails, int selectedIndex) =>
        Items?.InitializeItemOptions(optionDetails, selectedIndex);

    public void SelectEyewearOutfitOption(int index, bool animated) => Items?.SelectItemOption(index, animated);

    public void ClearAllEyewearOutfitOptions() => Items?.ClearAllItemOptions();

    public void EyewearOutfitOptionWasModified(int index) => Items?.ItemOptionWasModified(index);

    /// <summary>
    /// Takes plain colours, not option details, so a colour cannot be marked as new the way an
    /// outfit can.
    /// </summary>
    public void InitializeEyewearColorOptions(Rgba[] options, int selectedIndex) =>
        Items?.InitializeColorOptions(options, selectedIndex);

    public void SelectEyewearColorOption(int index, bool animated) => Items?.SelectColorOption(index, animated);

    public void ClearAllEyewearColorOptions() => Items?.ClearAllColorOptions();
}

/// <summary>The view of the head covering step.</summary>
public sealed class HeadCoveringStepView : ColoredItemViewAdapter, IHeadCoveringStepView
{
    /// <summary>
    /// A new view of this kind must map its item event to ItemPicked and its colour event to
    /// ColorPicked; both have the same type, so the compiler would not notice an exchange.
    /// </summary>
    public event Action<ICharacterCreatorStepView, int>? HeadCoveringOutfitOptionDidChange
    {
        add => ItemPicked += value;
        remove => ItemPicked -= value;
    }

    public event Action<ICharacterCreatorStepView, int>? HeadCoveringColorOptionDidChange
    {
        add => ColorPicked += value;
        remove => ColorPicked -= value;
    }

    public OptionRequest? RequestHeadCoveringOutfitOption { get => Request; set => Request = value; }

    public void InitializeHeadCoveringOutfitOptions(CreatorOptionDetail[] optionDetails, int selectedIndex) =>
        Items?.InitializeItemOptions(optionDetails, selectedIndex);

    /// <summary>
    /// Moves the selection in a list that is already filled; the options themselves are not passed
    /// again.
    /// </summary>
    public void SelectHeadCoveringOutfitOption(int index, bool animated) => Items?.SelectItemOption(index, animated);

    public void ClearAllHeadCoveringOutfitOptions() => Items?.ClearAllItemOptions();

    public void HeadCoveringOutfitOptionWasModified(int index) => Items?.ItemOptionWasModified(index);

    /// <summary>
    /// Position 0 of the array is position 0 for SelectHeadCoveringColorOption and in the picks
    /// that come back.
    /// </summary>
    public void InitializeHeadCoveringColorOptions(Rgba[] options, int selectedIndex) =>
        Items?.InitializeColorOptions(options, selectedIndex);

    public void SelectHeadCoveringColorOption(int index, bool animated) => Items?.SelectColorOption(index, animated);

    public void ClearAllHeadCoveringColorOptions() => Items?.ClearAllColorOptions();
}

/// <summary>The view of the hair step.</summary>
public sealed class HairStepView : ColoredItemViewAdapter, IHairStepView
{
    /// <summary>
    /// HairStepController attaches here through a PickEvent, as an event cannot be handed over as a
    /// value outside its own class.
    /// </summary>
    public event Action<ICharacterCreatorStepView, int>? HairStyleOptionDidChange
    {
        add => ItemPicked += value;
        remove => ItemPicked -= value;
    }

    /// <summary>
    /// HairStepController turns these picks into a property change of the character, while those of
    /// the style list apply an outfit.
    /// </summary>
    public event Action<ICharacterCreatorStepView, int>? HairColorOptionDidChange
    {
        add => ColorPicked += value;
        remove => ColorPicked -= value;
    }

    /// <summary>
    /// Set by HairStepController to its subcontroller's method while the step is enabled, and to
    /// null when it is disabled.
    /// </summary>
    public OptionRequest? RequestHairStyleOption { get => Request; set => Request = value; }

    /// <summary>
    /// From HairStepController the details arrive with their new marks already cleared, once the
    /// view has been shown during an earlier fill or visit.
    /// </summary>
    public void InitializeHairStyleOptions(CreatorOptionDetail[] optionDetails, int selectedIndex) =>
        Items?.InitializeItemOptions(optionDetails, selectedIndex);

    public void SelectHairStyleOption(int index, bool animated) => Items?.SelectItemOption(index, animated);

    public void ClearAllHairStyleOptions() => Items?.ClearAllItemOptions();

    public void HairStyleOptionWasModified(int index) => Items?.ItemOptionWasModified(index);

    /// <summary>
    /// HairStepController hands this to its colour provider on each new character and whenever the
    /// view is about to show, so it must cope with being called repeatedly.
    /// </summary>
    public void InitializeHairColorOptions(Rgba[] colors, int selectedIndex) =>
        Items?.InitializeColorOptions(colors, selectedIndex);

    public void SelectHairColorOption(int index, bool animated) => Items?.SelectColorOption(index, animated);

    public void ClearAllHairColorOptions() => Items?.ClearAllColorOptions();
}

/// <summary>The view of the skin feature step.</summary>
public sealed class SkinFeatureStepView : ColoredItemViewAdapter, ISkinFeatureStepView
{
    public event Action<ICharacterCreatorStepView, int>? SkinFeatureOptionDidChange
    {
        add => ItemPicked += value;
        remove => ItemPicked -= value;
    }

    /// <summary>
    /// Bears the same name as the event in BodyStepView but belongs to another interface, and
    /// reports picks from this view's wheel alone.
    /// </summary>
    public event Action<ICharacterCreatorStepView, int>? SkinColorOptionDidChange
    {
        add => ColorPicked += value;
        remove => ColorPicked -= value;
    }

    /// <summary>
    /// SkinFeatureStepController leaves this unset when it has no subcontroller, so null is a
    /// normal value here.
    /// </summary>
    public OptionRequest? RequestSkinFeatureOption { get => Request; set => Request = value; }

    public void InitializeSkinFeatureOptions(CreatorOptionDetail[] optionDetails, int selectedIndex) =>
        Items?.InitializeItemOptions(optionDetails, selectedIndex);

    public void SelectSkinFeatureOption(int index, bool animated) => Items?.SelectItemOption(index, animated);

    public void ClearAllSkinFeatureOptions() => Items?.ClearAllItemOptions();

    /// <summary>
    /// SkinFeatureStepController passes this as the third delegate of its OptionList, and the
    /// subcontroller's ViewOutfitOptionWasModified event then calls it.
    /// </summary>
    public void SkinFeatureOptionWasModified(int index) => Items?.ItemOptionWasModified(index);

    /// <summary>
    /// Reached through the colour provider, not through the subcontroller that fills the list, so
    /// the wheel can be filled when the list is not.
    /// </summary>
    public void InitializeSkinColorOptions(Rgba[] colors, int selectedIndex) =>
        Items?.InitializeColorOptions(colors, selectedIndex);

    public void SelectSkinColorOption(int index, bool animated) => Items?.SelectColorOption(index, animated);

    public void ClearAllSkinColorOptions() => Items?.ClearAllColorOptions();
}

/// <summary>The view of the wheelchair step.</summary>
public sealed class WheelchairStepView : ColoredViewAdapter, IWheelchairStepView
{
    /// <summary>
    /// Filled by the lookup in Items if it is not set beforehand.
    /// </summary>
    [Authored] internal ColoredItemStepView? m_ColoredPartView;

    public event Action<ICharacterCreatorStepView, int>? WheelchairOutfitOptionDidChange
    {
        add => ItemPicked += value;
        remove => ItemPicked -= value;
    }

    public event Action<ICharacterCreatorStepView, int>? WheelchairColorOptionDidChange
    {
        add => ColorPicked += value;
        remove => ColorPicked -= value;
    }

    /// <summary>
    /// The requests for wheelchair tiles go through this one slot, which WheelchairStepController
    /// fills while it is enabled.
    /// </summary>
    public OptionRequest? RequestWheelchairOutfitOption { get => Request; set => Request = value; }

    /// <summary>
    /// This class derives from ColoredViewAdapter directly and so has to supply the wrapped view
    /// itself; all forwarding below relies on it.
    /// </summary>
    private protected override ColoredItemStepView? Items => this.CachedInChildren(ref m_ColoredPartView);

    public void InitializeWheelchairOutfitOptions(CreatorOptionDetail[] optionDetails, int selectedIndex) =>
        Items?.InitializeItemOptions(optionDetails, selectedIndex);

    public void SelectWheelchairOutfitOption(int index, bool animated) => Items?.SelectItemOption(index, animated);

    public void ClearAllWheelchairOutfitOptions() => Items?.ClearAllItemOptions();

    public void WheelchairOutfitOptionWasModified(int index) => Items?.ItemOptionWasModified(index);

    /// <summary>
    /// WheelchairStepController passes this, with the two colour methods below, as one ColorWheel,
    /// so the three must act on the same wheel.
    /// </summary>
    public void InitializeWheelchairColorOptions(Rgba[] options, int selectedIndex) =>
        Items?.InitializeColorOptions(options, selectedIndex);

    public void SelectWheelchairColorOption(int index, bool animated) => Items?.SelectColorOption(index, animated);

    /// <summary>
    /// Leaves the wheelchairs in the list, so the wheel can be emptied on its own.
    /// </summary>
    public void ClearAllWheelchairColorOptions() => Items?.ClearAllColorOptions();
}
