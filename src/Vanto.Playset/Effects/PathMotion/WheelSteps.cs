using VantoPaths;
using VantoPlayset.Core;
using VantoPlayset.Spots.Vehicles;
using VantoSignalFlow;

namespace VantoPlayset.PathMotion;

/// <summary>One link in a chain of signals that rolls a wheel.</summary>
public abstract class WheelStep : SignalRelay
{
    [Authored] internal Rotatable? m_Rotatable;

    /// <summary>The wheel, whose arm is its radius.</summary>
    public Rotatable? Rotatable { get => m_Rotatable.OrNull(); set => m_Rotatable = value; }
}

/// <summary>Rolls a wheel as fast as a body goes; without either, the chain ends here.</summary>
public sealed class PathVelocityToRotation : WheelStep
{
    [Authored] internal PathBody? m_PathBody;

    /// <summary>The body.</summary>
    public PathBody? PathBody { get => m_PathBody.OrNull(); set => m_PathBody = value; }

    protected override void OnSignal()
    {
        if (Rotatable is not { } wheel || PathBody is not { } body) return;

        Rolling.Roll(wheel, body.PathVelocity);
        RaiseSignal();
    }
}

/// <summary>Rolls a wheel over a provided distance, and always passes the signal on.</summary>
public sealed class DistanceToRotation : WheelStep
{
    [Authored] internal Component? m_DistanceProvider;

    /// <summary>What says how far.</summary>
    public IFloatProvider? DistanceProvider
    {
        get => m_DistanceProvider.As<IFloatProvider>();
        set => m_DistanceProvider = value as Component;
    }

    protected override void OnSignal()
    {
        if (DistanceProvider is { } distance) Rolling.Roll(Rotatable, distance.Value);
        RaiseSignal();
    }
}
