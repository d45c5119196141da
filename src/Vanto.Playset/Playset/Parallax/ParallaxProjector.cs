namespace VantoPlayset.Parallax;

/// <summary>Stands on the root of a parallax tree, and scales what lies deeper towards the focal point.</summary>
[Requires(typeof(ParallaxTransform))]
public sealed class ParallaxProjector : Component
{
    private const float ShortestDistance = 0.001f;
    private const float ShortestFocalLength = 0.01f;

    [Authored] internal float m_FocalLength = 1f;
    [Authored] internal Vector2 m_FocalPoint;

    private ParallaxTransform? m_ParallaxTransform;

    /// <summary>The depth at which things follow the pan at half speed.</summary>
    public float FocalLength => MathF.Max(ShortestFocalLength, m_FocalLength);

    /// <summary>The centre of the projection in the scene.</summary>
    public Vector2 FocalPoint => m_FocalPoint;

    /// <summary>The root of the tree.</summary>
    public ParallaxTransform ParallaxTransform =>
        this.Cached(ref m_ParallaxTransform) ?? throw new InvalidOperationException($"The projector {Transform} has lost its root.");

    /// <summary>Where the view is in parallax space, opposite to the root. Setting it moves the whole tree at once.</summary>
    public Vector2 ParallaxPosition
    {
        get => -ParallaxTransform.ParallaxPosition;
        set
        {
            ParallaxTransform.ParallaxPosition = -value;
            ParallaxTransform.ApplyParallaxPosition();
        }
    }

    /// <summary>How far a depth is from the eye; never quite nothing.</summary>
    public float CalculateDistance(float depth) => MathF.Max(ShortestDistance, FocalLength + depth);

    /// <summary>The share of the pan that a depth follows.</summary>
    public float CalculateParallaxRatio(float depth) => FocalLength / CalculateDistance(depth);

    /// <summary>The reciprocal of that share.</summary>
    public float CalculateInverseParallaxRatio(float depth) => CalculateDistance(depth) / FocalLength;

    /// <summary>Maps a point from parallax space into the scene.</summary>
    public Vector2 ProjectPoint(Vector2 point, float depth) => FocalPoint + ProjectVector(point, depth);

    /// <summary>Maps a point from the scene into parallax space.</summary>
    public Vector2 InverseProjectPoint(Vector2 point, float depth) => InverseProjectVector(point - FocalPoint, depth);

    /// <summary>Maps a vector from parallax space into the scene.</summary>
    public Vector2 ProjectVector(Vector2 vector, float depth) => vector * CalculateParallaxRatio(depth);

    /// <summary>Maps a vector from the scene into parallax space.</summary>
    public Vector2 InverseProjectVector(Vector2 vector, float depth) => vector * CalculateInverseParallaxRatio(depth);
}
