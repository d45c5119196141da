/*
 * Binds four views with a single list to the shared list logic, one step for each. Subscribe runs
 * when a step is enabled and passes the view's members to Connect, which attaches them to the
 * subcontroller and notes how to detach them. The steps differ in the members they pass and in
 * whether their tiles are refreshed by later previews.
 */
using VantoKinlo.Creator.Views;

namespace VantoKinlo.Creator;

/// <summary>The step for hats.</summary>
public sealed class HatStepController : SingleListStepController<IHatStepView, OutfitStepSubcontroller>, IHatStep
{
    /// <inheritdoc/>
    public IHatStepView? HatView => TypedView;

    /// <summary>
    /// With false, a preview reaches the subcontroller only while its outfits are not initialized;
    /// after that, further previews of the character leave the hat tiles alone.
    /// </summary>
    private protected override bool FollowsPreview => false;

    /// <summary>
    /// The four parts of OptionList have four different delegate types, but the two of PickEvent
    /// share one: the compiler would accept add and remove in the wrong order, and picks would then
    /// not arrive.
    /// </summary>
    private protected override void Subscribe(IHatStepView view) => Connect(
        new OptionList(view.InitializeHatOptions, view.SelectHatOption, view.HatOptionWasModified, view.ClearAllHatOptions),
        request => view.RequestHatOption = request,
        new(add => view.HatOptionDidChange += add, remove => view.HatOptionDidChange -= remove));
}

/// <summary>The step for shoes.</summary>
public sealed class FootwearStepController : SingleListStepController<IFootwearStepView, OutfitStepSubcontroller>, IFootwearStep
{
    /// <inheritdoc/>
    public IFootwearStepView? FootwearView => TypedView;

    /// <summary>
    /// As for hats, the first preview can still build a list that is not ready, and later ones are
    /// held back.
    /// </summary>
    private protected override bool FollowsPreview => false;

    /// <summary>
    /// The lambdas capture this view, so the undo on disabling acts on the very view that was
    /// subscribed to.
    /// </summary>
    private protected override void Subscribe(IFootwearStepView view) => Connect(
        new OptionList(
            view.InitializeFootwearOptions,
            view.SelectFootwearOption,
            view.FootwearOptionWasModified,
            view.ClearAllFootwearOptions),
        request => view.RequestFootwearOption = request,
        new(add => view.FootwearOptionDidChange += add, remove => view.FootwearOptionDidChange -= remove));
}

/// <summary>The step for the shape of the head.</summary>
public sealed class HeadShapeStepController : SingleListStepController<IHeadShapeStepView, OutfitStepSubcontroller>, IHeadShapeStep
{
    /// <inheritdoc/>
    public IHeadShapeStepView? HeadShapeView => TypedView;

    /// <summary>
    /// FollowsPreview keeps its default of true here, so each generated preview is passed to the
    /// subcontroller, even when the list is already built.
    /// </summary>
    private protected override void Subscribe(IHeadShapeStepView view) => Connect(
        new OptionList(view.InitializeHeadOptions, view.SelectHeadOption, view.HeadOptionWasModified, view.ClearAllHeadOptions),
        request => view.RequestHeadOption = request,
        new(add => view.HeadOptionDidChange += add, remove => view.HeadOptionDidChange -= remove));
}

/// <summary>The step for one list of accessories.</summary>
public sealed class AccessoryStepController : SingleListStepController<IAccessoryStepView, OutfitStepSubcontroller>, IAccessoryStep
{
    /// <inheritdoc/>
    public IAccessoryStepView? AccessoryView => TypedView;

    /// <summary>
    /// The request is a single delegate that Connect sets and later resets to null, unlike the pick
    /// event, to which handlers are added and removed.
    /// </summary>
    private protected override void Subscribe(IAccessoryStepView view) => Connect(
        new OptionList(
            view.InitializeAccessoryOptions,
            view.SelectAccessoryOption,
            view.AccessoryOptionWasModified,
            view.ClearAllAccessoryOptions),
        request => view.RequestAccessoryOption = request,
        new(add => view.AccessoryOptionDidChange += add, remove => view.AccessoryOptionDidChange -= remove));
}
