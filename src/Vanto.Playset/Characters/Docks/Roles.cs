namespace VantoPlayset.Rigs;

/// <summary>A frame that other parts follow.</summary>
public interface IDock
{
    /// <summary>Raised when the followers should catch up.</summary>
    event Action<IDock>? OnDidUpdate;

    /// <summary>The frame.</summary>
    Transform Transform { get; }

    /// <summary>Has the followers catch up.</summary>
    void UpdateDock();
}

/// <summary>Keeps a body at a place on a dock.</summary>
public interface IAnchor
{
    /// <summary>Raised after the body has been brought there.</summary>
    event Action<IAnchor>? OnDidApplyAnchor;

    /// <summary>The dock that is followed.</summary>
    IDock? Dock { get; }
}
