using VantoPaths;
using VantoPlayset.Core;
using VantoPlayset.Rigs;
using VantoPlayset.Spots.Vehicles;
using VantoSignalFlow;

namespace VantoPlayset.PathMotion;

/// <summary>One link in a chain of signals that poses something as an axle stands, and always passes the signal on.</summary>
public abstract class PathTangentBinding : SignalRelay
{
    [Authored] internal PathBodyTangent? m_Tangent;

    /// <summary>The axle.</summary>
    public PathBodyTangent? Tangent { get => m_Tangent.OrNull(); set => m_Tangent = value; }

    private protected abstract void Follow(PathBodyTangent axle);

    protected override void OnSignal()
    {
        if (Tangent is { } axle) Follow(axle);
        RaiseSignal();
    }
}

/// <summary>Moves a body onto the middle of an axle, by its velocity.</summary>
public sealed class PathTangentPositionBinding : PathTangentBinding
{
    [Authored] internal Moveable? m_Moveable;

    /// <summary>What is moved.</summary>
    public Moveable? Moveable { get => m_Moveable.OrNull(); set => m_Moveable = value; }

    private protected override void Follow(PathBodyTangent axle) => MoveableAnchor.Pull(Moveable, axle.Midpoint, 1f);
}

/// <summary>Turns a part to the angle of an axle, by its velocity.</summary>
public sealed class PathTangentRotationBinding : PathTangentBinding
{
    [Authored] internal Rotatable? m_Rotatable;

    /// <summary>What is turned.</summary>
    public Rotatable? Rotatable { get => m_Rotatable.OrNull(); set => m_Rotatable = value; }

    private protected override void Follow(PathBodyTangent axle)
    {
        if (Rotatable is { } part) Rolling.TurnTo(part, axle.Degrees);
    }
}
