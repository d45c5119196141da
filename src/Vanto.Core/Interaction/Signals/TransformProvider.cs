namespace VantoSignalFlow;

/// <summary>Offers a chosen object's place, or else the one that another provider offers, and its position in the scene.</summary>
public sealed class TransformProvider : Component, ITransformProvider, IVectorProvider
{
    [Authored] internal Transform? m_Transform;
    [Authored] internal Component? m_FallbackProvider;

    /// <summary>The chosen place, which need not be the provider's own.</summary>
    public new Transform? Transform { get => m_Transform.OrNull(); set => m_Transform = value; }

    /// <summary>Who is asked when none is chosen.</summary>
    public ITransformProvider? FallbackProvider
    {
        get => m_FallbackProvider.As<ITransformProvider>();
        set => m_FallbackProvider = value as Component;
    }

    public Transform? Value => Transform ?? FallbackProvider?.Value.OrNull();

    Vector3 IVectorProvider.Value => Value?.Position ?? default;
}
