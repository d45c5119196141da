using VantoPlayset.Core;
using VantoSignalFlow;

namespace VantoPlaykit;

/// <summary>One link in a chain of signals that moves a body: it does its step if it has a body, and always passes the signal on.</summary>
public abstract class MoveableStep : SignalRelay
{
    [Authored] internal Component? m_MoveableProvider;

    protected override void OnSignal()
    {
        if (m_MoveableProvider.As<IMoveableProvider>()?.Value.OrNull() is { } moveable) Step(moveable);
        RaiseSignal();
    }

    /// <summary>Does the link's work on the body.</summary>
    protected abstract void Step(Moveable moveable);
}

/// <summary>Adds an acceleration to a body's velocity.</summary>
public sealed class MoveableAccelerator : MoveableStep
{
    [Authored] internal Component? m_AccelerationProvider;

    /// <summary>The provided acceleration, or none.</summary>
    public Vector2 Acceleration => m_AccelerationProvider.As<IVectorProvider>()?.Value.XY() ?? default;

    protected override void Step(Moveable moveable) => moveable.Velocity += Acceleration;
}

/// <summary>Takes from a body's velocity what would carry it below a floor, and tells whether it had to.</summary>
public sealed class MoveableFloorer : MoveableStep, IBoolProvider
{
    [Authored] internal Component? m_FloorLevelProvider;

    /// <summary>Whether the floor pushed the body up in the last step.</summary>
    public bool BoolValue { get; private set; }

    /// <summary>The provided height of the floor, or the floorer's own.</summary>
    public float FloorLevel => m_FloorLevelProvider.As<IFloatProvider>()?.Value ?? Transform.Position.Y;

    bool IBoolProvider.Value => BoolValue;

    protected override void Step(Moveable moveable)
    {
        BoolValue = false;
        var lift = MathF.Max(0f, FloorLevel - (moveable.Position + moveable.Velocity).Y);
        moveable.Velocity += new Vector2(0f, lift);
        BoolValue = lift > 0f;
    }
}

/// <summary>Moves a body by one frame of its velocity.</summary>
public sealed class MoveablePositionUpdater : MoveableStep
{
    protected override void Step(Moveable moveable) => moveable.ApplyVelocity();
}

/// <summary>Multiplies a body's velocity.</summary>
public sealed class MoveableVelocityScaler : MoveableStep
{
    [Authored] internal Component? m_ScalarProvider;

    /// <summary>The provided factor, or 1.</summary>
    public float Scalar => m_ScalarProvider.As<IFloatProvider>()?.Value ?? 1f;

    protected override void Step(Moveable moveable) => moveable.Velocity *= Scalar;
}
