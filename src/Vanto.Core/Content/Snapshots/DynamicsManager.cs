/*
 * Carries three-dimensional physics settings between the platform and a content: Pull fills the
 * fields from SpacePhysics.Current and Push writes them back. The base class keeps the layer
 * matrix and the default, which CreateDefault makes by a Reset followed by a Pull. Reset renews
 * only the matrix, so the numbers here come from Pull or from authored data.
 */
namespace VantoApp.Content;

/// <summary>A snapshot of the physics settings for three dimensions.</summary>
public sealed class DynamicsManager : PhysicsSnapshot<DynamicsManager>
{
    [Authored] internal Vector3 m_Gravity;
    [Authored] internal Asset? m_DefaultMaterial;
    [Authored] internal float m_BounceThreshold;
    [Authored] internal float m_SleepThreshold;
    [Authored] internal float m_DefaultContactOffset;
    [Authored] internal int m_SolverIterationCount;
    [Authored] internal bool m_QueriesHitTriggers;
    [Authored] internal bool m_EnableAdaptiveForce;

    /// <summary>The settings that the game started with; null until they are taken.</summary>
    public static DynamicsManager? DefaultDynamicsManager { get => Default; set => Default = value; }

    /// <summary>Takes the present settings as the default, unless there is one.</summary>
    public static void CreateDefaultDynamicsManager() => CreateDefault();

    public override void Pull()
    {
        var physics = SpacePhysics.Current;
        m_Gravity = physics.Gravity;
        m_BounceThreshold = physics.BounceThreshold;
        m_SleepThreshold = physics.SleepThreshold;
        m_DefaultContactOffset = physics.ContactOffset;
        m_SolverIterationCount = physics.SolverIterations;
        m_QueriesHitTriggers = physics.QueriesHitTriggers;
        // Picks the base overload for layer pairs, which stores a set bit for a pair that collides
        // and a clear one for an ignored pair.
        Pull(physics.Layers);
    }

    public override void Push()
    {
        var physics = SpacePhysics.Current;
        physics.Gravity = m_Gravity;
        physics.BounceThreshold = m_BounceThreshold;
        physics.SleepThreshold = m_SleepThreshold;
        physics.ContactOffset = m_DefaultContactOffset;
        physics.SolverIterations = m_SolverIterationCount;
        physics.QueriesHitTriggers = m_QueriesHitTriggers;
        Push(physics.Layers);
    }
}
