/*
 * Connects the voice view, the list logic and the character on screen, and writes a picked voice
 * to the character as a property. Subscribe ties the three together while the step is enabled; the
 * list logic then fills the view through its events, and the view asks it for tiles and samples
 * through two delegates. New characters, new rigs and the view's showing and hiding are passed on
 * to the list logic. A pick travels back through OnVoiceOptionDidChange to the editing service.
 */
using VantoKinlo.Creator.Views;
using VantoKinlo.Creator.Views.Controls;
using VantoKinlo.Rigs;

namespace VantoKinlo.Creator;

/// <summary>The step for the voice. It follows the copy on screen, which is the one that speaks the samples.</summary>
public sealed class VoiceStepController : StepController<IVoiceStepView>, IVoiceStep
{
    [Authored] internal VoiceSubcontroller? m_Subcontroller;
    [Authored] internal CharacterPreview? m_CharacterPreview;

    /// <inheritdoc/>
    public IVoiceStepView? VoiceView => TypedView;

    /// <summary>The logic of the list.</summary>
    public VoiceSubcontroller? Subcontroller => m_Subcontroller.OrNull();

    /// <summary>What shows the character on screen.</summary>
    public CharacterPreview? CharacterPreview => m_CharacterPreview.OrNull();

    /// <summary>Whether the view has the voices for the present body.</summary>
    public bool AreVoicesInitialized => Subcontroller is { AreVoicesInitialized: true };

    /// <summary>Whether a pick counts now.</summary>
    public bool IsOkToSetVoice => AreVoicesInitialized && IsActiveEditingStep;

    private protected override void Subscribe(IVoiceStepView view)
    {
        // Without the list logic nothing is connected, so the view does not hear of new previews
        // from here either.
        if (Subcontroller is not { } voices) return;
        // Kept in a local so that the undo below detaches from the same object, even if the field
        // has changed by then.
        var preview = CharacterPreview;
        view.VoiceOptionDidChange += OnVoiceOptionDidChange;
        // These two are single delegates, not events: assigning replaces what was there, and
        // disabling sets them to null.
        view.RequestVoiceOption = voices.OnViewDidRequestVoiceOption;
        view.GetVoiceSample = voices.GetVoiceSample;
        voices.ClearViewVoiceOptions += view.ClearAllVoiceOptions;
        voices.InitializeViewVoiceOptions += view.InitializeVoiceOptions;
        voices.SelectViewVoiceOption += view.SelectVoiceOption;
        preview?.NewCharacterPreview += OnNewCharacterPreview;
        WhenDisabled(() =>
        {
            view.VoiceOptionDidChange -= OnVoiceOptionDidChange;
            view.RequestVoiceOption = null;
            view.GetVoiceSample = null;
            voices.ClearViewVoiceOptions -= view.ClearAllVoiceOptions;
            voices.InitializeViewVoiceOptions -= view.InitializeVoiceOptions;
            voices.SelectViewVoiceOption -= view.SelectVoiceOption;
            preview?.NewCharacterPreview -= OnNewCharacterPreview;
        });
    }

    private protected override void OnNewCharacter(KinloCharacterDefinition definition) => Subcontroller?.OnNewCharacter(definition);

    private protected override void OnNewRig(KinloCharacterDefinition definition, string rigPartId) =>
        Subcontroller?.OnNewRig(definition, rigPartId);

    private protected override void OnViewWillShow(ICharacterCreatorStepView view) => Subcontroller?.OnViewWillShow(view);

    private protected override void OnViewWillHide(ICharacterCreatorStepView view) => Subcontroller?.OnViewWillHide(view);

    /// <summary>
    /// Attached to the preview on screen. The step does not override OnCharacterPreviewGenerated,
    /// so the previews of the editing service do not reach the voices by that route. The list logic
    /// gets the character first, then the view.
    /// </summary>
    private void OnNewCharacterPreview(KinloCharacter character)
    {
        Subcontroller?.OnCharacterPreviewGenerated(character);
        VoiceView?.OnCharacterPreviewDidGenerate(character);
    }

    private void OnVoiceOptionDidChange(ICharacterCreatorStepView view, int index)
    {
        // The property's identifier serves as the key of the change, so a pick is dropped when it
        // is missing, just as when the voices are not ready or another step is active.
        if (!IsOkToSetVoice || Subcontroller is not { VoiceProperty.Identifier: { } name } voices) return;
        // An index for which GetVoiceInfo returns null changes nothing; otherwise one entry is
        // sent, from the property's identifier to that of the voice.
        if (voices.GetVoiceInfo(index) is { } voice) CharacterCreator?.ApplyProperties(new() { [name] = voice.Identifier });
    }
}
