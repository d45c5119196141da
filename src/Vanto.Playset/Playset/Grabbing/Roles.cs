namespace VantoPlayset.Core;

/// <summary>Something that a finger can hold.</summary>
public interface IGrabbable
{
    /// <summary>The state of being held.</summary>
    Grabbable? Grabbable { get; }
}

/// <summary>Something that a finger can hold and pull about.</summary>
public interface IDraggable : IGrabbable, IMoveable;

/// <summary>Hands a grabbable to components that are driven by signals.</summary>
public interface IGrabbableProvider
{
    /// <summary>The grabbable.</summary>
    Grabbable? Value { get; }
}
