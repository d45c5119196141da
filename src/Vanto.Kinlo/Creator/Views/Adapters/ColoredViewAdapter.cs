/*
 * Adds colours to the item adapter: while enabled, it listens to the coloured view as well and
 * raises ColorPicked with itself as the sender.
 */
namespace VantoKinlo.Creator.Views;

/// <summary>The adapter of a <see cref="ColoredItemStepView"/>.</summary>
public abstract class ColoredViewAdapter : ItemViewAdapter
{
    private protected event Action<ICharacterCreatorStepView, int>? ColorPicked;

    /// <summary>
    /// Narrows the inherited type, so the colour event is reachable without a cast.
    /// </summary>
    private protected abstract override ColoredItemStepView? Items { get; }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Items?.ColorOptionDidChange += OnColorPicked;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Items?.ColorOptionDidChange -= OnColorPicked;
    }

    private void OnColorPicked(ICharacterCreatorStepView sender, int index) => ColorPicked?.Invoke(this, index);
}
