/*
 * Supplies the item adapter with a plain list, looked up through CachedInChildren with the
 * authored field.
 */
namespace VantoKinlo.Creator.Views;

/// <summary>The adapter of a <see cref="PlainItemStepView"/>.</summary>
public abstract class PlainViewAdapter : ItemViewAdapter
{
    [Authored] internal PlainItemStepView? m_PlainItemView;

    private protected override PlainItemStepView? Items => this.CachedInChildren(ref m_PlainItemView);
}
