/*
 * Serves three kinds of step with one recording view: the outfit members for clothes and
 * wheelchairs forward to those for hats, and the wheelchair colours to the clothing colours, so
 * the same expected notes fit each kind. The step under test calls the interface methods, which
 * append short texts to Notes. The test plays the user through Pick, PickColor and Request, and
 * each Show starts the notes afresh.
 */
using VantoKinlo.Creator;
using VantoKinlo.Creator.Views;

namespace Tests.Creator;

/// <summary>A view for hats, clothes or wheelchairs that only notes what it is told.</summary>
internal sealed class NotingView : Component, IHatStepView, IClothingStepView, IWheelchairStepView
{
    public event Action<ICharacterCreatorStepView>? WillHide, DidHide, WillShow, DidShow;

    public event Action<ICharacterCreatorStepView, int>? HatOptionDidChange, ClothingOutfitOptionDidChange, WheelchairOutfitOptionDidChange;

    public event Action<ICharacterCreatorStepView, int>? ClothingColorOptionDidChange, WheelchairColorOptionDidChange;

    public bool AllowRandomCharacterPreviewReactions => false;

    public List<string> Notes { get; } = [];

    /// <summary>What was answered to its requests, in that order.</summary>
    public List<SceneObject?> Tiles { get; } = [];

    /// <summary>
    /// Holds the one handler for all three kinds; the two properties below read and write it, so
    /// setting any of them replaces the others.
    /// </summary>
    public OptionRequest? RequestHatOption { get; set; }

    public OptionRequest? RequestClothingOutfitOption { get => RequestHatOption; set => RequestHatOption = value; }

    public OptionRequest? RequestWheelchairOutfitOption { get => RequestHatOption; set => RequestHatOption = value; }

    public void Show(bool animated)
    {
        // Cleared before the events are raised, so that what their handlers cause during the
        // showing is still noted.
        Notes.Clear();
        WillShow?.Invoke(this);
        DidShow?.Invoke(this);
    }

    public void Hide(bool animated)
    {
        WillHide?.Invoke(this);
        DidHide?.Invoke(this);
    }

    /// <summary>
    /// Adding the events joins their listeners into one call, and the sum is null if there are
    /// none, so picking without a listener does nothing.
    /// </summary>
    public void Pick(int index) =>
        (HatOptionDidChange + ClothingOutfitOptionDidChange + WheelchairOutfitOptionDidChange)?.Invoke(this, index);

    public void PickColor(int index) => (ClothingColorOptionDidChange + WheelchairColorOptionDidChange)?.Invoke(this, index);

    /// <summary>
    /// Throws if no step has set its handler. The answer may come later or be null, and Tiles takes
    /// it as it comes.
    /// </summary>
    public void Request(int index) => RequestHatOption!(index, (_, tile) => Tiles.Add(tile));

    /// <summary>
    /// Writes a star for each new option and a dash for each other: three options with the second
    /// new and the first selected give "list -*- 0".
    /// </summary>
    public void InitializeHatOptions(CreatorOptionDetail[] optionDetails, int selectedIndex) =>
        Notes.Add($"list {string.Concat(optionDetails.Select(detail => detail.IsNew ? '*' : '-'))} {selectedIndex}");

    public void ClearAllHatOptions() => Notes.Add("clear");

    public void SelectHatOption(int index, bool animated) => Notes.Add($"select {index}");

    public void HatOptionWasModified(int index) => Notes.Add($"modified {index}");

    /// <summary>Like a real wheel, it reports the colour that it is put to.</summary>
    public void InitializeClothingColorOptions(Rgba[] options, int selectedIndex)
    {
        // The note is written before the colour is reported, so anything the step does in response
        // appears after it. The step must cope with this event while it is still setting up the
        // wheel.
        Notes.Add($"wheel {options.Length} {selectedIndex}");
        PickColor(selectedIndex);
    }

    /// <summary>
    /// Only notes the turn and reports no colour back, unlike the initialisation above.
    /// </summary>
    public void SelectClothingColorOption(int index, bool animated) => Notes.Add($"turn {index}");

    public void ClearAllClothingColorOptions() => Notes.Add("clear wheel");

    public void InitializeClothingOutfitOptions(CreatorOptionDetail[] details, int index) => InitializeHatOptions(details, index);

    public void SelectClothingOutfitOption(int index, bool animated) => SelectHatOption(index, animated);

    public void ClothingOutfitOptionWasModified(int index) => HatOptionWasModified(index);

    public void ClearAllClothingOutfitOptions() => ClearAllHatOptions();

    /// <summary>
    /// Reports its colour like the clothing wheel, because PickColor raises the events of both
    /// kinds.
    /// </summary>
    public void InitializeWheelchairColorOptions(Rgba[] options, int index) => InitializeClothingColorOptions(options, index);

    public void InitializeWheelchairOutfitOptions(CreatorOptionDetail[] details, int index) => InitializeHatOptions(details, index);

    public void SelectWheelchairColorOption(int index, bool animated) => SelectClothingColorOption(index, animated);

    public void SelectWheelchairOutfitOption(int index, bool animated) => SelectHatOption(index, animated);

    public void WheelchairOutfitOptionWasModified(int index) => HatOptionWasModified(index);

    public void ClearAllWheelchairColorOptions() => ClearAllClothingColorOptions();

    public void ClearAllWheelchairOutfitOptions() => ClearAllHatOptions();
}
