/*
 * Gives adapters of one list a shared pick event and request; subclasses supply the list.
 */
namespace VantoKinlo.Creator.Views;

/// <summary>The adapter of a view with one list.</summary>
public abstract class ItemViewAdapter : StepViewAdapter
{
    private protected event Action<ICharacterCreatorStepView, int>? ItemPicked;

    private protected abstract ItemStepView? Items { get; }

    /// <summary>
    /// Showing, hiding and their events thus act on the very view that reports the picks.
    /// </summary>
    private protected override StepViewBase? Wrapped => Items;

    /// <summary>
    /// Reads as null and ignores writes while there is no list.
    /// </summary>
    private protected OptionRequest? Request { get => Items?.RequestItemOption; set => Items?.RequestItemOption = value; }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Items?.ItemOptionDidChange += OnItemPicked;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Items?.ItemOptionDidChange -= OnItemPicked;
    }

    private void OnItemPicked(ICharacterCreatorStepView sender, int index) => ItemPicked?.Invoke(this, index);
}
