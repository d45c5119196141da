using VantoPaths;
using VantoPlayset.Core;
using VantoPlayset.Spots.Vehicles;
using VantoSignalFlow;

namespace VantoPlayset.PathMotion;

/// <summary>One link in a chain of signals that moves an axle: it does its step if it has one, and passes the signal on.</summary>
public abstract class PathTangentStep : SignalRelay
{
    [Authored] internal PathBodyTangent? m_PathBodyTangent;

    /// <summary>The axle.</summary>
    public PathBodyTangent? PathBodyTangent { get => m_PathBodyTangent.OrNull(); set => m_PathBodyTangent = value; }

    private protected virtual bool IsRelaying => true;

    private protected abstract void Step(PathBodyTangent axle);

    protected override void OnSignal()
    {
        if (PathBodyTangent is { } axle) Step(axle);
        if (IsRelaying) RaiseSignal();
    }
}

/// <summary>Pulls an axle downhill.</summary>
public sealed class PathTangentGravity : PathTangentStep
{
    [Authored] internal float m_Gravity;

    /// <summary>The velocity that a free fall would gain each step.</summary>
    public Vector2 Gravity => new(0f, -m_Gravity);

    private protected override void Step(PathBodyTangent axle) => axle.ApplyForce(axle.InverseTransformVector(Gravity).X);
}

/// <summary>Slows an axle.</summary>
public sealed class PathTangentFriction : PathTangentStep
{
    [Authored] internal float m_Friction;

    /// <summary>The share of the velocity that is lost each step.</summary>
    public float Friction { get => m_Friction; set => m_Friction = Maths.Clamp01(value); }

    private protected override void Step(PathBodyTangent axle) => Rolling.Slow(axle, m_Friction);
}

/// <summary>Has an axle follow the finger, whatever earlier links gave it.</summary>
public sealed class PathTangentDragger : PathTangentStep
{
    [Authored] internal Grabbable? m_Grabbable;
    [Authored] internal float m_DragStrength = 0.15f;

    /// <summary>What the finger holds.</summary>
    public Grabbable? Grabbable { get => m_Grabbable.OrNull(); set => m_Grabbable = value; }

    /// <summary>The share of the gap to the finger that is closed each step.</summary>
    public float DragStrength { get => m_DragStrength; set => m_DragStrength = Maths.Clamp01(value); }

    private protected override void Step(PathBodyTangent axle)
    {
        if (Grabbable is { IsGrabbed: true } held) axle.SetVelocity(axle.InverseTransformVector(held.Pull * m_DragStrength).X);
    }
}

/// <summary>Keeps an axle's next move on the path. It signals only when it had to, unless it is told to always.</summary>
public sealed class PathTangentConfiner : PathTangentStep, IPathBodyProvider, IFloatProvider, IBoolProvider
{
    [Authored] internal bool m_IsSignalAlwaysRelayed;

    /// <summary>What the last step added to the velocities.</summary>
    public float ConfiningForce { get; private set; }

    /// <summary>The body at the other end of the axle from the one that last met an end.</summary>
    public PathBody? PathBody { get; private set; }

    PathBody? IPathBodyProvider.Value => PathBody;

    float IFloatProvider.Value => ConfiningForce;

    bool IBoolProvider.Value => DidConfine;

    private protected override bool IsRelaying => m_IsSignalAlwaysRelayed || DidConfine;

    private bool DidConfine => MathF.Abs(ConfiningForce) > 0f;

    private protected override void Step(PathBodyTangent axle)
    {
        ConfiningForce = axle.ApplyBounds();
        if (DidConfine) PathBody = ConfiningForce < 0f ? axle.LeftBody : axle.RightBody;
    }
}

/// <summary>Moves an axle by its velocity.</summary>
public sealed class PathTangentMover : PathTangentStep
{
    private protected override void Step(PathBodyTangent axle) => axle.ApplyVelocity();
}
