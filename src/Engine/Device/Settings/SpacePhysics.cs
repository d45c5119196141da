namespace Engine;

/// <summary>The physics settings for three dimensions. They are only kept: toys move by the playset's own rules.</summary>
public sealed class SpacePhysics
{
    private static readonly PerRun<SpacePhysics> s_Current = new(() => new());

    /// <summary>The settings of the present run.</summary>
    public static SpacePhysics Current => s_Current.Value;

    /// <summary>The pull on every body.</summary>
    public Vector3 Gravity { get; set; } = new(0f, -9.81f, 0f);

    /// <summary>The speed below which bodies do not bounce.</summary>
    public float BounceThreshold { get; set; } = 2f;

    /// <summary>The energy below which a body rests.</summary>
    public float SleepThreshold { get; set; } = 0.005f;

    /// <summary>The distance at which shapes count as touching.</summary>
    public float ContactOffset { get; set; } = 0.01f;

    /// <summary>The rounds in which contacts are solved.</summary>
    public int SolverIterations { get; set; } = 6;

    /// <summary>Whether queries find shapes that only sense.</summary>
    public bool QueriesHitTriggers { get; set; } = true;

    /// <summary>Which layers ignore each other.</summary>
    public LayerPairs Layers { get; } = new();
}
