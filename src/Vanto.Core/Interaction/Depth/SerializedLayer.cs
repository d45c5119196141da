namespace VantoCore.Depth;

/// <summary>Offers the layer that an author picked.</summary>
public sealed class SerializedLayer : Component, ILayerProvider
{
    [Authored] internal Layer? m_Layer;

    public Layer? Value => m_Layer.OrNull();
}
