using VantoKinlo.Creator.Views;
using VantoKinlo.Rigs;

namespace VantoKinlo.Creator;

/// <summary>A step below the editing service. While it is enabled it listens to that, to its view and to its subcontrollers.</summary>
/// <typeparam name="TView">The interface through which it knows its view.</typeparam>
public abstract class StepController<TView> : Component, ICharacterCreatorStep where TView : class, ICharacterCreatorStepView
{
    [Authored] internal Component? m_View;

    private ICharacterCreator? m_CharacterCreator;
    private Action? m_Unsubscribe;

    /// <inheritdoc/>
    public ICharacterCreatorStepView? View => TypedView;

    /// <inheritdoc/>
    public bool IsActiveEditingStep { get; set; }

    /// <inheritdoc/>
    public virtual bool HasContent => true;

    /// <inheritdoc/>
    public virtual bool HasNewContent => false;

    /// <summary>The nearest editing service above.</summary>
    public ICharacterCreator? CharacterCreator => this.CachedInParents(ref m_CharacterCreator);

    private protected TView? TypedView => m_View.As<TView>();

    protected override void OnEnabled()
    {
        if (CharacterCreator is { } creator)
        {
            creator.DidStartNewCharacter += OnNewCharacter;
            creator.CharacterPreviewGenerated += OnCharacterPreviewGenerated;
            creator.DidApplyRig += OnNewRig;
            WhenDisabled(() =>
            {
                creator.DidStartNewCharacter -= OnNewCharacter;
                creator.CharacterPreviewGenerated -= OnCharacterPreviewGenerated;
                creator.DidApplyRig -= OnNewRig;
            });
        }
        if (TypedView is not { } view) return;
        view.WillShow += OnViewWillShow;
        view.DidShow += OnViewDidShow;
        view.WillHide += OnViewWillHide;
        WhenDisabled(() =>
        {
            view.WillShow -= OnViewWillShow;
            view.DidShow -= OnViewDidShow;
            view.WillHide -= OnViewWillHide;
        });
        Subscribe(view);
    }

    protected override void OnDisabled()
    {
        m_Unsubscribe?.Invoke();
        m_Unsubscribe = null;
    }

    /// <summary>Notes how to undo a subscription.</summary>
    private protected void WhenDisabled(Action unsubscribe) => m_Unsubscribe += unsubscribe;

    /// <summary>Connects what is special about the view with the step and its subcontrollers.</summary>
    private protected abstract void Subscribe(TView view);

    private protected abstract void OnNewCharacter(KinloCharacterDefinition definition);

    private protected virtual void OnNewRig(KinloCharacterDefinition definition, string rigPartId) { }

    private protected virtual void OnCharacterPreviewGenerated(KinloCharacter character) { }

    private protected virtual void OnViewWillShow(ICharacterCreatorStepView view) { }

    private protected virtual void OnViewDidShow(ICharacterCreatorStepView view) { }

    private protected virtual void OnViewWillHide(ICharacterCreatorStepView view) { }
}
