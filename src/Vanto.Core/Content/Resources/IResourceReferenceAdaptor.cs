namespace VantoCore.Resources;

/// <summary>One way of fetching a referenced asset.</summary>
public interface IResourceReferenceAdaptor : IWaitable
{
    /// <summary>The asset, once it is loaded.</summary>
    Node? asset { get; }

    /// <summary>Why the load failed, if it did.</summary>
    string? error { get; }

    /// <summary>Whether the load has ended.</summary>
    bool isDone { get; }

    /// <summary>Whether the load still runs.</summary>
    bool keepWaiting { get; }
}
