using VantoKinlo.Creator.Views;
using VantoKinlo.Rigs;

namespace VantoKinlo.Creator;

/// <summary>The logic of one list of options. It never edits the character, and speaks to its step through events.</summary>
public abstract class StepSubcontroller : Component
{
    [Authored] internal Component? m_StepController;

    private ICharacterCreator? m_CharacterCreator;

    /// <summary>The step that it serves.</summary>
    public ICharacterCreatorStep? StepController => m_StepController.As<ICharacterCreatorStep>();

    /// <summary>The nearest editing service above.</summary>
    public ICharacterCreator CharacterCreator =>
        this.CachedInParents(ref m_CharacterCreator) ?? throw new InvalidOperationException($"{this} is not below a character creator.");

    /// <summary>The body of the record that was last seen.</summary>
    public string? CurrentRigIdentifier { get; private set; }

    /// <summary>The flag of the step, which its subcontrollers set.</summary>
    public bool IsActiveEditingStep
    {
        get => StepController is { IsActiveEditingStep: true };
        set => StepController?.IsActiveEditingStep = value;
    }

    /// <summary>Builds the options from scratch, if there is a preview to build them from, and makes the step active.</summary>
    public abstract void OnViewWillShow(ICharacterCreatorStepView view);

    /// <summary>Makes the step inactive.</summary>
    public void OnViewWillHide(ICharacterCreatorStepView view) => IsActiveEditingStep = false;

    /// <summary>Drops the options of the character before.</summary>
    public void OnNewCharacter(KinloCharacterDefinition? definition) => OnNewRig(definition);

    /// <inheritdoc cref="OnNewRig(KinloCharacterDefinition?)"/>
    public void OnNewRig(KinloCharacterDefinition? definition, string rigPartId) => OnNewRig(definition);

    /// <summary>Drops the options of the body before, with their tiles.</summary>
    public virtual void OnNewRig(KinloCharacterDefinition? definition)
    {
        if (definition is not null) CurrentRigIdentifier = CharacterCreator.GetCharacterPart(definition)?.Identifier;
    }

    /// <summary>Follows a new preview while the step is active.</summary>
    public abstract void OnCharacterPreviewGenerated(KinloCharacter? character);
}
