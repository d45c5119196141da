namespace Nestwick.Studio;

/// <summary>The sorts of thing that a child chooses for a friend, one of each at a time.</summary>
internal enum Wear
{
    Head,
    Skin,
    Hair,
    Eyewear,
    Covering,
    Hat,
    Clothing,
    Footwear,

    /// <summary>What is worn on the back or about the neck.</summary>
    Accessory,

    /// <summary>What is carried in the left hand.</summary>
    HandAccessory,
    Costume,

    /// <summary>The one sort that is not put on the body: the body goes into its slot.</summary>
    Wheelchair,
}
