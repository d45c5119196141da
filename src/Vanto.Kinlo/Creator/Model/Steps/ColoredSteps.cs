using VantoKinlo.Creator.Views;

namespace VantoKinlo.Creator;

/// <summary>The step for clothes.</summary>
public sealed class ClothingStepController : ColoredStepController<IClothingStepView, ColoredPartSubcontroller>, IClothingStep
{
    /// <inheritdoc/>
    public IClothingStepView? ClothingView => TypedView;

    private protected override void Subscribe(IClothingStepView view)
    {
        Connect(
            new OptionList(
                view.InitializeClothingOutfitOptions,
                view.SelectClothingOutfitOption,
                view.ClothingOutfitOptionWasModified,
                view.ClearAllClothingOutfitOptions),
            request => view.RequestClothingOutfitOption = request,
            new(add => view.ClothingOutfitOptionDidChange += add, remove => view.ClothingOutfitOptionDidChange -= remove));
        Connect(
            new ColorWheel(view.InitializeClothingColorOptions, view.SelectClothingColorOption, view.ClearAllClothingColorOptions),
            new(add => view.ClothingColorOptionDidChange += add, remove => view.ClothingColorOptionDidChange -= remove));
    }
}

/// <summary>The step for glasses.</summary>
public sealed class EyewearStepController : ColoredStepController<IEyewearStepView, ColoredPartSubcontroller>, IEyewearStep
{
    /// <inheritdoc/>
    public IEyewearStepView? EyewearView => TypedView;

    private protected override void Subscribe(IEyewearStepView view)
    {
        Connect(
            new OptionList(
                view.InitializeEyewearOutfitOptions,
                view.SelectEyewearOutfitOption,
                view.EyewearOutfitOptionWasModified,
                view.ClearAllEyewearOutfitOptions),
            request => view.RequestEyewearOutfitOption = request,
            new(add => view.EyewearOutfitOptionDidChange += add, remove => view.EyewearOutfitOptionDidChange -= remove));
        Connect(
            new ColorWheel(view.InitializeEyewearColorOptions, view.SelectEyewearColorOption, view.ClearAllEyewearColorOptions),
            new(add => view.EyewearColorOptionDidChange += add, remove => view.EyewearColorOptionDidChange -= remove));
    }
}

/// <summary>The step for head coverings.</summary>
public sealed class HeadCoveringStepController : ColoredStepController<IHeadCoveringStepView, ColoredPartSubcontroller>, IHeadCoveringStep
{
    /// <inheritdoc/>
    public IHeadCoveringStepView? HeadCoveringView => TypedView;

    private protected override void Subscribe(IHeadCoveringStepView view)
    {
        Connect(
            new OptionList(
                view.InitializeHeadCoveringOutfitOptions,
                view.SelectHeadCoveringOutfitOption,
                view.HeadCoveringOutfitOptionWasModified,
                view.ClearAllHeadCoveringOutfitOptions),
            request => view.RequestHeadCoveringOutfitOption = request,
            new(add => view.HeadCoveringOutfitOptionDidChange += add, remove => view.HeadCoveringOutfitOptionDidChange -= remove));
        Connect(
            new ColorWheel(
                view.InitializeHeadCoveringColorOptions,
                view.SelectHeadCoveringColorOption,
                view.ClearAllHeadCoveringColorOptions),
            new(add => view.HeadCoveringColorOptionDidChange += add, remove => view.HeadCoveringColorOptionDidChange -= remove));
    }
}
