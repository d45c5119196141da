using VantoPaths;
using VantoSignalFlow;

namespace VantoPlayset.PathMotion;

/// <summary>Offers a chosen body.</summary>
public sealed class SerializedPathBody : Component, IPathBodyProvider
{
    [Authored] internal PathBody? m_PathBody;

    public PathBody? Value => m_PathBody.OrNull();
}

/// <summary>Offers the velocity of a provided body, or 0.</summary>
public sealed class PathBodyVelocityProvider : Component, IFloatProvider
{
    [Authored] internal Component? m_PathBodyProvider;

    /// <summary>What says which body.</summary>
    public IPathBodyProvider? PathBodyProvider
    {
        get => m_PathBodyProvider.As<IPathBodyProvider>();
        set => m_PathBodyProvider = value as Component;
    }

    public float Value => PathBodyProvider?.Value.OrNull()?.PathVelocity ?? 0f;
}
