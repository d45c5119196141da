/*
 * Moves two-dimensional physics settings between PlanePhysics.Current and a stored copy. Pull
 * reads the platform into the fields, Push writes the fields to the platform, and the inherited
 * matrix of layer pairs travels with them in both directions. The default is held apart from the
 * three-dimensional one, because the base class's static field exists once per snapshot class. A
 * setting that a snapshot is to restore must be copied in both methods.
 */
namespace VantoApp.Content;

/// <summary>A snapshot of the physics settings for two dimensions.</summary>
public sealed class Physics2DSettings : PhysicsSnapshot<Physics2DSettings>
{
    [Authored] internal Vector2 m_Gravity;
    [Authored] internal Asset? m_DefaultMaterial;
    [Authored] internal int m_VelocityIterations;
    [Authored] internal int m_PositionIterations;
    [Authored] internal float m_VelocityThreshold;
    [Authored] internal float m_MaxLinearCorrection;
    [Authored] internal float m_MaxAngularCorrection;
    [Authored] internal float m_MaxTranslationSpeed;
    [Authored] internal float m_MaxRotationSpeed;
    /// <summary>
    /// Holds the platform's ContactOffset under another name; Pull and Push both make that
    /// translation.
    /// </summary>
    [Authored] internal float m_MinPenetrationForPenalty;
    [Authored] internal float m_BaumgarteScale;
    [Authored] internal float m_BaumgarteTimeOfImpactScale;
    [Authored] internal float m_TimeToSleep;
    [Authored] internal float m_LinearSleepTolerance;
    [Authored] internal float m_AngularSleepTolerance;
    [Authored] internal bool m_QueriesHitTriggers;
    [Authored] internal bool m_QueriesStartInColliders;
    [Authored] internal bool m_ChangeStopsCallbacks;

    /// <summary>The settings that the game started with; null until they are taken.</summary>
    public static Physics2DSettings? DefaultPhysics2DSettings { get => Default; set => Default = value; }

    /// <summary>Takes the present settings as the default, unless there is one.</summary>
    public static void CreateDefaultPhysics2DSettings() => CreateDefault();

    public override void Pull()
    {
        var physics = PlanePhysics.Current;
        m_Gravity = physics.Gravity;
        m_VelocityIterations = physics.VelocityIterations;
        m_PositionIterations = physics.PositionIterations;
        m_VelocityThreshold = physics.VelocityThreshold;
        m_MaxLinearCorrection = physics.MaxLinearCorrection;
        m_MaxAngularCorrection = physics.MaxAngularCorrection;
        m_MaxTranslationSpeed = physics.MaxTranslationSpeed;
        m_MaxRotationSpeed = physics.MaxRotationSpeed;
        m_MinPenetrationForPenalty = physics.ContactOffset;
        m_BaumgarteScale = physics.BaumgarteScale;
        m_BaumgarteTimeOfImpactScale = physics.BaumgarteTimeOfImpactScale;
        m_TimeToSleep = physics.TimeToSleep;
        m_LinearSleepTolerance = physics.LinearSleepTolerance;
        m_AngularSleepTolerance = physics.AngularSleepTolerance;
        m_QueriesHitTriggers = physics.QueriesHitTriggers;
        m_QueriesStartInColliders = physics.QueriesStartInColliders;
        // Walks the pairs with the lower layer first, a layer paired with itself included. If
        // layers 2 and 5 collide, row 2 gets bit 5, which is 32; if the pair is ignored, that bit
        // is cleared.
        Pull(physics.Layers);
    }

    public override void Push()
    {
        var physics = PlanePhysics.Current;
        physics.Gravity = m_Gravity;
        physics.VelocityIterations = m_VelocityIterations;
        physics.PositionIterations = m_PositionIterations;
        physics.VelocityThreshold = m_VelocityThreshold;
        physics.MaxLinearCorrection = m_MaxLinearCorrection;
        physics.MaxAngularCorrection = m_MaxAngularCorrection;
        physics.MaxTranslationSpeed = m_MaxTranslationSpeed;
        physics.MaxRotationSpeed = m_MaxRotationSpeed;
        physics.ContactOffset = m_MinPenetrationForPenalty;
        physics.BaumgarteScale = m_BaumgarteScale;
        physics.BaumgarteTimeOfImpactScale = m_BaumgarteTimeOfImpactScale;
        physics.TimeToSleep = m_TimeToSleep;
        physics.LinearSleepTolerance = m_LinearSleepTolerance;
        physics.AngularSleepTolerance = m_AngularSleepTolerance;
        physics.QueriesHitTriggers = m_QueriesHitTriggers;
        physics.QueriesStartInColliders = m_QueriesStartInColliders;
        // Writes both states, so a pair that the platform ignored collides again if its bit is
        // set: with 32 in row 2, the pair 2 and 5 is set as not ignored. A matrix fresh from Reset
        // is all zeros and has every pair ignored.
        Push(physics.Layers);
    }
}
