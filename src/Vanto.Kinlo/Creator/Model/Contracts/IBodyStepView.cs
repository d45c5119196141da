namespace VantoKinlo.Creator.Views;

/// <summary>A list of bodies and a wheel of skin colours.</summary>
public interface IBodyStepView : ICharacterCreatorStepView
{
    /// <summary>Fills the wheel with colours and selects one.</summary>
    void InitializeSkinColorOptions(Rgba[] colors, int selectedIndex);

    /// <summary>Fills the list with so many placeholders, none of them new, and selects one.</summary>
    void InitializeBodyOptions(int count, int selectedIndex);

    /// <summary>Whom the list asks for its tiles.</summary>
    OptionRequest? RequestBodyOption { get; set; }

    /// <summary>Empties the list.</summary>
    void ClearAllBodyOptions();

    /// <summary>Empties the wheel.</summary>
    void ClearAllSkinColorOptions();

    /// <summary>Turns the wheel to a colour; an index outside it changes nothing.</summary>
    void SelectSkinColorOption(int index, bool animated);

    /// <summary>Selects an option without raising the event; an index outside the list selects none.</summary>
    void SelectBodyOption(int index, bool animated);

    /// <summary>The wheel came to another colour, whoever turned it.</summary>
    event Action<ICharacterCreatorStepView, int>? SkinColorOptionDidChange;

    /// <summary>The child picked an option.</summary>
    event Action<ICharacterCreatorStepView, int>? BodyOptionDidChange;
}
