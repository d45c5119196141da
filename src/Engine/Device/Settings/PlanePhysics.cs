namespace Engine;

/// <summary>The physics settings for two dimensions. They are only kept: toys move by the playset's own rules.</summary>
public sealed class PlanePhysics
{
    private static readonly PerRun<PlanePhysics> s_Current = new(() => new());

    /// <summary>The settings of the present run.</summary>
    public static PlanePhysics Current => s_Current.Value;

    /// <summary>The pull on every body.</summary>
    public Vector2 Gravity { get; set; } = new(0f, -9.81f);

    /// <summary>The rounds in which velocities are solved.</summary>
    public int VelocityIterations { get; set; } = 8;

    /// <summary>The rounds in which positions are solved.</summary>
    public int PositionIterations { get; set; } = 3;

    /// <summary>The speed below which bodies do not bounce.</summary>
    public float VelocityThreshold { get; set; } = 1f;

    /// <summary>The farthest that a body is pushed out of another in one step.</summary>
    public float MaxLinearCorrection { get; set; } = 0.2f;

    /// <summary>The most degrees that a body is turned out of another in one step.</summary>
    public float MaxAngularCorrection { get; set; } = 8f;

    /// <summary>The highest speed of a body.</summary>
    public float MaxTranslationSpeed { get; set; } = 100f;

    /// <summary>The highest spin of a body, in degrees.</summary>
    public float MaxRotationSpeed { get; set; } = 360f;

    /// <summary>The distance at which shapes count as touching.</summary>
    public float ContactOffset { get; set; } = 0.01f;

    /// <summary>The share of an overlap that one step undoes.</summary>
    public float BaumgarteScale { get; set; } = 0.2f;

    /// <summary>The share of an overlap that one step undoes at the moment of impact.</summary>
    public float BaumgarteTimeOfImpactScale { get; set; } = 0.75f;

    /// <summary>The seconds that a body lies still before it rests.</summary>
    public float TimeToSleep { get; set; } = 0.5f;

    /// <summary>The speed that still counts as lying still.</summary>
    public float LinearSleepTolerance { get; set; } = 0.01f;

    /// <summary>The spin that still counts as lying still, in degrees.</summary>
    public float AngularSleepTolerance { get; set; } = 2f;

    /// <summary>Whether queries find shapes that only sense.</summary>
    public bool QueriesHitTriggers { get; set; } = true;

    /// <summary>Whether queries find the shape that they start in.</summary>
    public bool QueriesStartInColliders { get; set; } = true;

    /// <summary>Which layers ignore each other.</summary>
    public LayerPairs Layers { get; } = new();
}
