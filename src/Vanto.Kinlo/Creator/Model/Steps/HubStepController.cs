using VantoKinlo.Creator.Views;

namespace VantoKinlo.Creator;

/// <summary>Stands for the hub in the list of steps.</summary>
public sealed class HubStepController : Component, IHubStep
{
    [Authored] internal Component? m_View;

    /// <inheritdoc/>
    public IHubStepView? HubView => m_View.As<IHubStepView>();

    /// <inheritdoc/>
    public ICharacterCreatorStepView? View => HubView;

    /// <inheritdoc/>
    public bool IsActiveEditingStep { get; set; }

    /// <inheritdoc/>
    public bool HasContent => true;

    /// <inheritdoc/>
    public bool HasNewContent => false;
}
