using VantoPaths;
using VantoSignalFlow;

namespace VantoPlayset.PathMotion;

/// <summary>One link in a chain of signals that works on the velocities of many bodies, and always passes the signal on.</summary>
public abstract class PathVelocitiesStep : SignalRelay
{
    [Authored] internal Component? m_PathBodiesProvider;

    /// <summary>What says which bodies.</summary>
    public IPathBodiesProvider? PathBodiesProvider
    {
        get => m_PathBodiesProvider.As<IPathBodiesProvider>();
        set => m_PathBodiesProvider = value as Component;
    }

    private protected abstract void Step(IReadOnlyList<PathBody> bodies);

    protected override void OnSignal()
    {
        if (PathBodiesProvider?.Value is { } bodies) Step(bodies);
        RaiseSignal();
    }
}

/// <summary>Couples bodies, by drawing each one's velocity towards their mean.</summary>
public sealed class PathVelocitiesDistributor : PathVelocitiesStep
{
    [Authored] internal float m_Rigidity = 1f;

    /// <summary>The share of the way to the mean that is covered each step.</summary>
    public float Rigidity { get => m_Rigidity; set => m_Rigidity = Maths.Clamp01(value); }

    private protected override void Step(IReadOnlyList<PathBody> bodies)
    {
        var sum = 0f;
        for (var i = 0; i < bodies.Count; i++) sum += bodies[i].PathVelocity;

        // Weighted so that rigid bodies get the very same number, and never drift apart by rounding.
        var shared = m_Rigidity * sum / bodies.Count;
        for (var i = 0; i < bodies.Count; i++) bodies[i].PathVelocity = (1f - m_Rigidity) * bodies[i].PathVelocity + shared;
    }
}

/// <summary>Gives all bodies a provided velocity, or stops them.</summary>
public sealed class PathVelocitiesSetter : PathVelocitiesStep
{
    [Authored] internal Component? m_PathVelocityProvider;

    /// <summary>What says how fast.</summary>
    public IFloatProvider? PathVelocityProvider
    {
        get => m_PathVelocityProvider.As<IFloatProvider>();
        set => m_PathVelocityProvider = value as Component;
    }

    private protected override void Step(IReadOnlyList<PathBody> bodies)
    {
        for (var i = 0; i < bodies.Count; i++) bodies[i].PathVelocity = PathVelocityProvider?.Value ?? 0f;
    }
}
