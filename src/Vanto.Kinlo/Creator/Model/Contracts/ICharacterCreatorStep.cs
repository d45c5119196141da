using VantoKinlo.Creator.Views;

namespace VantoKinlo.Creator;

/// <summary>One thing that a child can change about a character, as the editing service sees it.</summary>
public interface ICharacterCreatorStep
{
    /// <summary>The step's view; null if it has no usable one.</summary>
    ICharacterCreatorStepView? View { get; }

    /// <summary>Whether this is the step being edited; picks count only then.</summary>
    bool IsActiveEditingStep { get; set; }

    /// <summary>Whether the step has any option in this session; the hub hides the icon of one that has none.</summary>
    bool HasContent { get; }

    /// <summary>Whether options were released since the previous session; the hub marks the icon then.</summary>
    bool HasNewContent { get; }
}
