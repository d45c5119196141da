namespace VantoKinlo.Creator.Views.Controls;

/// <summary>Who holds a <see cref="Signal"/>.</summary>
public enum SignalType
{
    /// <summary>Nobody.</summary>
    Unknown,

    /// <summary>A control that moves by itself.</summary>
    Self,

    /// <summary>A control that a finger drags.</summary>
    User,
}
