using VantoKinlo.Creator.Views;

namespace VantoKinlo.Creator;

/// <summary>The step for the hub.</summary>
public interface IHubStep : ICharacterCreatorStep
{
    /// <summary>The step's view, if it has one of this kind.</summary>
    IHubStepView? HubView { get; }
}

/// <summary>The step for several lists of accessories.</summary>
public interface IAccessoriesStep : ICharacterCreatorStep
{
    /// <summary>The step's view, if it has one of this kind.</summary>
    IAccessoriesStepView? AccessoriesView { get; }
}

/// <summary>The step for one list of accessories.</summary>
public interface IAccessoryStep : ICharacterCreatorStep
{
    /// <summary>The step's view, if it has one of this kind.</summary>
    IAccessoryStepView? AccessoryView { get; }
}

/// <summary>The step for the body.</summary>
public interface IBodyStep : ICharacterCreatorStep
{
    /// <summary>The step's view, if it has one of this kind.</summary>
    IBodyStepView? BodyView { get; }
}

/// <summary>The step for clothes.</summary>
public interface IClothingStep : ICharacterCreatorStep
{
    /// <summary>The step's view, if it has one of this kind.</summary>
    IClothingStepView? ClothingView { get; }
}

/// <summary>The step for costumes.</summary>
public interface ICostumeStep : ICharacterCreatorStep
{
    /// <summary>The step's view, if it has one of this kind.</summary>
    ICostumeStepView? CostumeView { get; }
}

/// <summary>The step for glasses.</summary>
public interface IEyewearStep : ICharacterCreatorStep
{
    /// <summary>The step's view, if it has one of this kind.</summary>
    IEyewearStepView? EyewearView { get; }
}

/// <summary>The step for shoes.</summary>
public interface IFootwearStep : ICharacterCreatorStep
{
    /// <summary>The step's view, if it has one of this kind.</summary>
    IFootwearStepView? FootwearView { get; }
}

/// <summary>The step for hair.</summary>
public interface IHairStep : ICharacterCreatorStep
{
    /// <summary>The step's view, if it has one of this kind.</summary>
    IHairStepView? HairView { get; }
}

/// <summary>The step for hats.</summary>
public interface IHatStep : ICharacterCreatorStep
{
    /// <summary>The step's view, if it has one of this kind.</summary>
    IHatStepView? HatView { get; }
}

/// <summary>The step for head coverings.</summary>
public interface IHeadCoveringStep : ICharacterCreatorStep
{
    /// <summary>The step's view, if it has one of this kind.</summary>
    IHeadCoveringStepView? HeadCoveringView { get; }
}

/// <summary>The step for the shape of the head.</summary>
public interface IHeadShapeStep : ICharacterCreatorStep
{
    /// <summary>The step's view, if it has one of this kind.</summary>
    IHeadShapeStepView? HeadShapeView { get; }
}

/// <summary>The step for skin features.</summary>
public interface ISkinFeatureStep : ICharacterCreatorStep
{
    /// <summary>The step's view, if it has one of this kind.</summary>
    ISkinFeatureStepView? SkinFeatureView { get; }
}

/// <summary>The step for wheelchairs.</summary>
public interface IWheelchairStep : ICharacterCreatorStep
{
    /// <summary>The step's view, if it has one of this kind.</summary>
    IWheelchairStepView? WheelchairView { get; }
}

/// <summary>The step for the voice.</summary>
public interface IVoiceStep : ICharacterCreatorStep
{
    /// <summary>The step's view, if it has one of this kind.</summary>
    IVoiceStepView? VoiceView { get; }
}
