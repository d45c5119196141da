using VantoKinlo.Rigs;
using VantoPlayset.Rigs;

namespace VantoKinlo.Creator.Views;

/// <summary>A list of voices that can be heard.</summary>
public interface IVoiceStepView : ICharacterCreatorStepView
{
    /// <summary>Fills the list with placeholders and selects one; an index outside it selects none.</summary>
    void InitializeVoiceOptions(CreatorOptionDetail[] optionDetails, int selectedIndex);

    /// <summary>Whom the list asks for its tiles.</summary>
    OptionRequest? RequestVoiceOption { get; set; }

    /// <summary>Whom the view asks each time it plays a sample of a voice.</summary>
    Func<int, AudioClipWithVolume>? GetVoiceSample { get; set; }

    /// <summary>Empties the list.</summary>
    void ClearAllVoiceOptions();

    /// <summary>Selects an option without raising the event; an index outside the list selects none.</summary>
    void SelectVoiceOption(int index, bool animated);

    /// <summary>The child picked an option.</summary>
    event Action<ICharacterCreatorStepView, int>? VoiceOptionDidChange;

    /// <summary>Tells that a new copy of the character is on screen: a picked voice waits for that to speak.</summary>
    void OnCharacterPreviewDidGenerate(KinloCharacter character);
}
