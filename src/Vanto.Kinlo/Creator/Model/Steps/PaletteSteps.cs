/*
 * Wires two views to the palette logic of the base class. When a step is enabled, Subscribe calls
 * Connect twice, first for the list and then for the wheel, and hands over the view's members as
 * delegates because each interface names them differently. Refills and picks are then handled in
 * the base classes.
 */
using VantoKinlo.Creator.Views;

namespace VantoKinlo.Creator;

/// <summary>The step for hair styles and the colour of the hair.</summary>
public sealed class HairStepController : PaletteStepController<IHairStepView>, IHairStep
{
    /// <inheritdoc/>
    public IHairStepView? HairView => TypedView;

    private protected override void Subscribe(IHairStepView view)
    {
        // Without a subcontroller this call connects nothing, while the one for the wheel below
        // still takes effect.
        Connect(
            new OptionList(
                view.InitializeHairStyleOptions,
                view.SelectHairStyleOption,
                view.HairStyleOptionWasModified,
                view.ClearAllHairStyleOptions),
            request => view.RequestHairStyleOption = request,
            new(add => view.HairStyleOptionDidChange += add, remove => view.HairStyleOptionDidChange -= remove));
        // The wheel gets no select delegate, so this step can hand it a selected index only
        // together with a set of colours.
        Connect(
            view.InitializeHairColorOptions,
            new(add => view.HairColorOptionDidChange += add, remove => view.HairColorOptionDidChange -= remove));
    }
}

/// <summary>The step for skin features and the colour of the skin.</summary>
public sealed class SkinFeatureStepController : PaletteStepController<ISkinFeatureStepView>, ISkinFeatureStep
{
    /// <inheritdoc/>
    public ISkinFeatureStepView? SkinFeatureView => TypedView;

    private protected override void Subscribe(ISkinFeatureStepView view)
    {
        Connect(
            new OptionList(
                view.InitializeSkinFeatureOptions,
                view.SelectSkinFeatureOption,
                view.SkinFeatureOptionWasModified,
                view.ClearAllSkinFeatureOptions),
            request => view.RequestSkinFeatureOption = request,
            new(add => view.SkinFeatureOptionDidChange += add, remove => view.SkinFeatureOptionDidChange -= remove));
        // A pick arrives at OnColorOptionDidChange as a position on the wheel, separate from the
        // positions in the list above.
        Connect(
            view.InitializeSkinColorOptions,
            new(add => view.SkinColorOptionDidChange += add, remove => view.SkinColorOptionDidChange -= remove));
    }
}
