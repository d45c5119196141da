namespace VantoCore.Depth;

/// <summary>Offers a depth layer on demand.</summary>
public interface ILayerProvider
{
    /// <summary>The layer, if there is one.</summary>
    Layer? Value { get; }
}
