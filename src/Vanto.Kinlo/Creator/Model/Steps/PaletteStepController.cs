/*
 * Fills a colour wheel next to the outfit list that the base class runs. A derived step calls
 * Connect from Subscribe, which keeps the view's initializer and listens for picks. The wheel is
 * then refilled on each new character and each time the view is about to show, before the base
 * class passes the same event to the list. A pick changes a property of the character through the
 * provider and applies no outfit.
 */
using VantoKinlo.Creator.Providers;
using VantoKinlo.Creator.Views;

namespace VantoKinlo.Creator;

/// <summary>A step with a list of outfits and, apart from that, a wheel for one colour of the whole character.</summary>
public abstract class PaletteStepController<TView> : SingleListStepController<TView, OutfitStepSubcontroller>
    where TView : class, ICharacterCreatorStepView
{
    [Authored] internal CharacterSwatchOptionProvider? m_ColorProvider;

    /// <summary>
    /// Null until Connect has run; the provider is handed it as it stands, null included.
    /// </summary>
    private Action<Rgba[], int>? m_InitializeWheel;

    private CharacterSwatchOptionProvider? ColorProvider => m_ColorProvider.OrNull();

    private protected void Connect(Action<Rgba[], int> initializeWheel, PickEvent picks)
    {
        m_InitializeWheel = initializeWheel;
        Listen(picks, OnColorOptionDidChange);
    }

    private protected override void OnNewCharacter(KinloCharacterDefinition definition)
    {
        InitializeColorOptions();
        base.OnNewCharacter(definition);
    }

    private protected override void OnViewWillShow(ICharacterCreatorStepView view)
    {
        InitializeColorOptions();
        base.OnViewWillShow(view);
    }

    private void InitializeColorOptions() => ColorProvider?.Initialize(CharacterCreator?.CharacterDefinition, m_InitializeWheel);

    private void OnColorOptionDidChange(int index)
    {
        // Drops a pick while another step is being edited or before the provider has its colours,
        // as the index refers to those.
        if (IsActiveEditingStep && ColorProvider is { AreAllColorsInitialized: true } colors && CharacterCreator is { } creator)
        {
            colors.ApplyProperty(index, creator.ApplyProperties);
        }
    }
}
