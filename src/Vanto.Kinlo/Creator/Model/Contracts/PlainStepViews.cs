namespace VantoKinlo.Creator.Views;

/// <summary>One list of hats.</summary>
public interface IHatStepView : ICharacterCreatorStepView
{
    /// <summary>Fills the list with placeholders and selects one; an index outside it selects none.</summary>
    void InitializeHatOptions(CreatorOptionDetail[] optionDetails, int selectedIndex);

    /// <summary>Whom the list asks for its tiles.</summary>
    OptionRequest? RequestHatOption { get; set; }

    /// <summary>Empties the list.</summary>
    void ClearAllHatOptions();

    /// <summary>Selects an option without raising the event; an index outside the list selects none.</summary>
    void SelectHatOption(int index, bool animated);

    /// <summary>Tells that the tile of an option was rebuilt.</summary>
    void HatOptionWasModified(int index);

    /// <summary>The child picked an option.</summary>
    event Action<ICharacterCreatorStepView, int>? HatOptionDidChange;
}

/// <summary>One list of shoes.</summary>
public interface IFootwearStepView : ICharacterCreatorStepView
{
    /// <summary>Fills the list with placeholders and selects one; an index outside it selects none.</summary>
    void InitializeFootwearOptions(CreatorOptionDetail[] optionDetails, int selectedIndex);

    /// <summary>Whom the list asks for its tiles.</summary>
    OptionRequest? RequestFootwearOption { get; set; }

    /// <summary>Empties the list.</summary>
    void ClearAllFootwearOptions();

    /// <summary>Selects an option without raising the event; an index outside the list selects none.</summary>
    void SelectFootwearOption(int index, bool animated);

    /// <summary>Tells that the tile of an option was rebuilt.</summary>
    void FootwearOptionWasModified(int index);

    /// <summary>The child picked an option.</summary>
    event Action<ICharacterCreatorStepView, int>? FootwearOptionDidChange;
}

/// <summary>One list of head shapes.</summary>
public interface IHeadShapeStepView : ICharacterCreatorStepView
{
    /// <summary>Fills the list with placeholders and selects one; an index outside it selects none.</summary>
    void InitializeHeadOptions(CreatorOptionDetail[] optionDetails, int selectedIndex);

    /// <summary>Whom the list asks for its tiles.</summary>
    OptionRequest? RequestHeadOption { get; set; }

    /// <summary>Empties the list.</summary>
    void ClearAllHeadOptions();

    /// <summary>Selects an option without raising the event; an index outside the list selects none.</summary>
    void SelectHeadOption(int index, bool animated);

    /// <summary>Tells that the tile of an option was rebuilt.</summary>
    void HeadOptionWasModified(int index);

    /// <summary>The child picked an option.</summary>
    event Action<ICharacterCreatorStepView, int>? HeadOptionDidChange;
}

/// <summary>One list of accessories.</summary>
public interface IAccessoryStepView : ICharacterCreatorStepView
{
    /// <summary>Fills the list with placeholders and selects one; an index outside it selects none.</summary>
    void InitializeAccessoryOptions(CreatorOptionDetail[] optionDetails, int selectedIndex);

    /// <summary>Whom the list asks for its tiles.</summary>
    OptionRequest? RequestAccessoryOption { get; set; }

    /// <summary>Selects an option without raising the event; an index outside the list selects none.</summary>
    void SelectAccessoryOption(int index, bool animated);

    /// <summary>Tells that the tile of an option was rebuilt.</summary>
    void AccessoryOptionWasModified(int index);

    /// <summary>Empties the list.</summary>
    void ClearAllAccessoryOptions();

    /// <summary>The child picked an option.</summary>
    event Action<ICharacterCreatorStepView, int>? AccessoryOptionDidChange;
}
