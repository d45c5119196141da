using VantoCore.Depth;
using VantoTouch;

namespace VantoKinlo.Creator.Views;

/// <summary>A view with one list of tiles.</summary>
public interface IPlainItemStepView : ICharacterCreatorStepView
{
    /// <summary>The child picked an option.</summary>
    event Action<ICharacterCreatorStepView, int>? ItemOptionDidChange;

    /// <summary>The selected option, or -1.</summary>
    int SelectedObjectIndex { get; }

    /// <summary>Who builds the tile of an option.</summary>
    OptionRequest? RequestItemOption { get; set; }

    /// <summary>Fills the list with placeholders, selects one, and scrolls to the first new one or else to that.</summary>
    void InitializeItemOptions(CreatorOptionDetail[] optionDetails, int selectedIndex);

    /// <summary>Marks an option as picked, without an event; an index outside the list marks none.</summary>
    void SelectItemOption(int index, bool animated);

    /// <summary>Hears that a tile was rebuilt in place.</summary>
    void ItemOptionWasModified(int index);

    /// <summary>Empties the list.</summary>
    void ClearAllItemOptions();
}

/// <summary>A view with a list of tiles and a wheel of colours.</summary>
public interface IColoredItemStepView : IPlainItemStepView
{
    /// <summary>The wheel stands on another colour of the palette, whoever turned it.</summary>
    event Action<ICharacterCreatorStepView, int>? ColorOptionDidChange;

    /// <summary>Fills the wheel with a palette, repeated where it is too short, and selects a colour.</summary>
    void InitializeColorOptions(Rgba[] colors, int selectedIndex);

    /// <summary>Turns the wheel to one of its places.</summary>
    void SelectColorOption(int index, bool animated);

    /// <summary>Empties the wheel.</summary>
    void ClearAllColorOptions();
}

/// <summary>A view of several item views, each addressed by its index.</summary>
public interface IMultiItemStepView : ICharacterCreatorStepView
{
    /// <summary>The child picked an option: the index of the view, then of the option.</summary>
    event Action<int, int>? ItemOptionDidChange;

    /// <summary>How to fill one view's list.</summary>
    Action<CreatorOptionDetail[], int> GetInitializeItemOptions(int viewIndex);

    /// <summary>How to ask for a tile in one view's name.</summary>
    TabOptionRequest GetRequestItemOption(int viewIndex);

    /// <summary>Says who builds one view's tiles.</summary>
    void SetRequestItemOption(int viewIndex, TabOptionRequest func);

    /// <summary>Stops one view's requests for tiles.</summary>
    void ClearRequestItemOption(int viewIndex);

    /// <summary>How to mark an option in one view.</summary>
    Action<int, bool> GetSelectItemOption(int viewIndex);

    /// <summary>How to tell one view that a tile was rebuilt.</summary>
    Action<int> GetItemOptionWasModified(int viewIndex);

    /// <summary>How to empty one view's list.</summary>
    Action GetClearAllItemOptions(int viewIndex);

    /// <summary>Whether one view has ever been fully shown.</summary>
    bool HasBeenViewed(int viewIndex);
}

/// <summary>Several lists that are shown together.</summary>
public interface IMultiPlainItemStepView : IMultiItemStepView
{
    /// <summary>The lists.</summary>
    PlainItemStepView[] PlainItemStepViews { get; }
}

/// <summary>Several coloured views, one behind each tab.</summary>
public interface IMultiTabColoredItemStepView : IMultiItemStepView
{
    /// <summary>A tab's view starts to hide.</summary>
    event Action<ICharacterCreatorStepView, int>? TabWillHide;

    /// <summary>A tab's view has hidden.</summary>
    event Action<ICharacterCreatorStepView, int>? TabDidHide;

    /// <summary>A tab's view starts to show afresh.</summary>
    event Action<ICharacterCreatorStepView, int>? TabWillShow;

    /// <summary>A tab's view has shown.</summary>
    event Action<ICharacterCreatorStepView, int>? TabDidShow;

    /// <summary>A tab that was open before in this visit is back, as it was left.</summary>
    event Action<ICharacterCreatorStepView, int>? LoadedViewWasEnabled;

    /// <summary>A wheel stands on another colour: the index of the tab, then of the colour.</summary>
    event Action<int, int>? ColorOptionDidChange;

    /// <summary>The view of each tab.</summary>
    ColoredItemStepView[] ColoredItemStepViews { get; }

    /// <summary>How to fill one tab's wheel.</summary>
    Action<Rgba[], int> GetInitializeColorOptions(int viewIndex);

    /// <summary>How to turn one tab's wheel.</summary>
    Action<int, bool> GetSelectColorOption(int viewIndex);

    /// <summary>How to empty one tab's wheel.</summary>
    Action GetClearAllColorOptions(int viewIndex);
}

/// <summary>What an icon shows while its step has something new.</summary>
public interface IViewContentExpansion
{
    /// <summary>Whether it shows.</summary>
    bool IsVisible { get; }

    /// <summary>Stops showing.</summary>
    void Hide();

    /// <summary>Starts showing.</summary>
    void Show();

    /// <summary>Hears that the icon was tapped.</summary>
    void OnTouchUp(Touch touch);

    /// <summary>Says which layer to move into while it shows.</summary>
    void SetLayer(Layer layer);
}
