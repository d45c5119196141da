namespace VantoKinlo.Creator.Views;

/// <summary>A list of clothes and a wheel of their colours.</summary>
public interface IClothingStepView : ICharacterCreatorStepView
{
    /// <summary>Fills the wheel with colours and selects one.</summary>
    void InitializeClothingColorOptions(Rgba[] options, int selectedIndex);

    /// <summary>Fills the list with placeholders and selects one; an index outside it selects none.</summary>
    void InitializeClothingOutfitOptions(CreatorOptionDetail[] optionDetails, int selectedIndex);

    /// <summary>Whom the list asks for its tiles.</summary>
    OptionRequest? RequestClothingOutfitOption { get; set; }

    /// <summary>Turns the wheel to a colour; an index outside it changes nothing.</summary>
    void SelectClothingColorOption(int index, bool animated);

    /// <summary>Selects an option without raising the event; an index outside the list selects none.</summary>
    void SelectClothingOutfitOption(int index, bool animated);

    /// <summary>Tells that the tile of an option was rebuilt.</summary>
    void ClothingOutfitOptionWasModified(int index);

    /// <summary>Empties the wheel.</summary>
    void ClearAllClothingColorOptions();

    /// <summary>Empties the list.</summary>
    void ClearAllClothingOutfitOptions();

    /// <summary>The wheel came to another colour, whoever turned it.</summary>
    event Action<ICharacterCreatorStepView, int>? ClothingColorOptionDidChange;

    /// <summary>The child picked an option.</summary>
    event Action<ICharacterCreatorStepView, int>? ClothingOutfitOptionDidChange;
}

/// <summary>A list of glasses and a wheel of their colours.</summary>
public interface IEyewearStepView : ICharacterCreatorStepView
{
    /// <summary>Fills the wheel with colours and selects one.</summary>
    void InitializeEyewearColorOptions(Rgba[] options, int selectedIndex);

    /// <summary>Fills the list with placeholders and selects one; an index outside it selects none.</summary>
    void InitializeEyewearOutfitOptions(CreatorOptionDetail[] optionDetails, int selectedIndex);

    /// <summary>Whom the list asks for its tiles.</summary>
    OptionRequest? RequestEyewearOutfitOption { get; set; }

    /// <summary>Turns the wheel to a colour; an index outside it changes nothing.</summary>
    void SelectEyewearColorOption(int index, bool animated);

    /// <summary>Selects an option without raising the event; an index outside the list selects none.</summary>
    void SelectEyewearOutfitOption(int index, bool animated);

    /// <summary>Tells that the tile of an option was rebuilt.</summary>
    void EyewearOutfitOptionWasModified(int index);

    /// <summary>Empties the wheel.</summary>
    void ClearAllEyewearColorOptions();

    /// <summary>Empties the list.</summary>
    void ClearAllEyewearOutfitOptions();

    /// <summary>The wheel came to another colour, whoever turned it.</summary>
    event Action<ICharacterCreatorStepView, int>? EyewearColorOptionDidChange;

    /// <summary>The child picked an option.</summary>
    event Action<ICharacterCreatorStepView, int>? EyewearOutfitOptionDidChange;
}

/// <summary>A list of head coverings and a wheel of their colours.</summary>
public interface IHeadCoveringStepView : ICharacterCreatorStepView
{
    /// <summary>Fills the wheel with colours and selects one.</summary>
    void InitializeHeadCoveringColorOptions(Rgba[] options, int selectedIndex);

    /// <summary>Fills the list with placeholders and selects one; an index outside it selects none.</summary>
    void InitializeHeadCoveringOutfitOptions(CreatorOptionDetail[] optionDetails, int selectedIndex);

    /// <summary>Whom the list asks for its tiles.</summary>
    OptionRequest? RequestHeadCoveringOutfitOption { get; set; }

    /// <summary>Turns the wheel to a colour; an index outside it changes nothing.</summary>
    void SelectHeadCoveringColorOption(int index, bool animated);

    /// <summary>Selects an option without raising the event; an index outside the list selects none.</summary>
    void SelectHeadCoveringOutfitOption(int index, bool animated);

    /// <summary>Tells that the tile of an option was rebuilt.</summary>
    void HeadCoveringOutfitOptionWasModified(int index);

    /// <summary>Empties the wheel.</summary>
    void ClearAllHeadCoveringColorOptions();

    /// <summary>Empties the list.</summary>
    void ClearAllHeadCoveringOutfitOptions();

    /// <summary>The wheel came to another colour, whoever turned it.</summary>
    event Action<ICharacterCreatorStepView, int>? HeadCoveringColorOptionDidChange;

    /// <summary>The child picked an option.</summary>
    event Action<ICharacterCreatorStepView, int>? HeadCoveringOutfitOptionDidChange;
}

/// <summary>A list of wheelchairs and a wheel of their colours.</summary>
public interface IWheelchairStepView : ICharacterCreatorStepView
{
    /// <summary>Fills the wheel with colours and selects one.</summary>
    void InitializeWheelchairColorOptions(Rgba[] options, int selectedIndex);

    /// <summary>Fills the list with placeholders and selects one; an index outside it selects none.</summary>
    void InitializeWheelchairOutfitOptions(CreatorOptionDetail[] optionDetails, int selectedIndex);

    /// <summary>Whom the list asks for its tiles.</summary>
    OptionRequest? RequestWheelchairOutfitOption { get; set; }

    /// <summary>Turns the wheel to a colour; an index outside it changes nothing.</summary>
    void SelectWheelchairColorOption(int index, bool animated);

    /// <summary>Selects an option without raising the event; an index outside the list selects none.</summary>
    void SelectWheelchairOutfitOption(int index, bool animated);

    /// <summary>Tells that the tile of an option was rebuilt.</summary>
    void WheelchairOutfitOptionWasModified(int index);

    /// <summary>Empties the wheel.</summary>
    void ClearAllWheelchairColorOptions();

    /// <summary>Empties the list.</summary>
    void ClearAllWheelchairOutfitOptions();

    /// <summary>The wheel came to another colour, whoever turned it.</summary>
    event Action<ICharacterCreatorStepView, int>? WheelchairColorOptionDidChange;

    /// <summary>The child picked an option.</summary>
    event Action<ICharacterCreatorStepView, int>? WheelchairOutfitOptionDidChange;
}

/// <summary>A list of hair styles and a wheel of hair colours.</summary>
public interface IHairStepView : ICharacterCreatorStepView
{
    /// <summary>Fills the wheel with colours and selects one.</summary>
    void InitializeHairColorOptions(Rgba[] colors, int selectedIndex);

    /// <summary>Fills the list with placeholders and selects one; an index outside it selects none.</summary>
    void InitializeHairStyleOptions(CreatorOptionDetail[] optionDetails, int selectedIndex);

    /// <summary>Whom the list asks for its tiles.</summary>
    OptionRequest? RequestHairStyleOption { get; set; }

    /// <summary>Turns the wheel to a colour; an index outside it changes nothing.</summary>
    void SelectHairColorOption(int index, bool animated);

    /// <summary>Selects an option without raising the event; an index outside the list selects none.</summary>
    void SelectHairStyleOption(int index, bool animated);

    /// <summary>Tells that the tile of an option was rebuilt.</summary>
    void HairStyleOptionWasModified(int index);

    /// <summary>Empties the list.</summary>
    void ClearAllHairStyleOptions();

    /// <summary>Empties the wheel.</summary>
    void ClearAllHairColorOptions();

    /// <summary>The wheel came to another colour, whoever turned it.</summary>
    event Action<ICharacterCreatorStepView, int>? HairColorOptionDidChange;

    /// <summary>The child picked an option.</summary>
    event Action<ICharacterCreatorStepView, int>? HairStyleOptionDidChange;
}

/// <summary>A list of skin features and a wheel of skin colours.</summary>
public interface ISkinFeatureStepView : ICharacterCreatorStepView
{
    /// <summary>Fills the wheel with colours and selects one.</summary>
    void InitializeSkinColorOptions(Rgba[] colors, int selectedIndex);

    /// <summary>Fills the list with placeholders and selects one; an index outside it selects none.</summary>
    void InitializeSkinFeatureOptions(CreatorOptionDetail[] optionDetails, int selectedIndex);

    /// <summary>Whom the list asks for its tiles.</summary>
    OptionRequest? RequestSkinFeatureOption { get; set; }

    /// <summary>Empties the wheel.</summary>
    void ClearAllSkinColorOptions();

    /// <summary>Empties the list.</summary>
    void ClearAllSkinFeatureOptions();

    /// <summary>Turns the wheel to a colour; an index outside it changes nothing.</summary>
    void SelectSkinColorOption(int index, bool animated);

    /// <summary>Selects an option without raising the event; an index outside the list selects none.</summary>
    void SelectSkinFeatureOption(int index, bool animated);

    /// <summary>Tells that the tile of an option was rebuilt.</summary>
    void SkinFeatureOptionWasModified(int index);

    /// <summary>The wheel came to another colour, whoever turned it.</summary>
    event Action<ICharacterCreatorStepView, int>? SkinColorOptionDidChange;

    /// <summary>The child picked an option.</summary>
    event Action<ICharacterCreatorStepView, int>? SkinFeatureOptionDidChange;
}
