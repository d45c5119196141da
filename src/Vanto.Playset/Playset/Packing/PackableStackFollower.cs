using VantoSignalFlow;

namespace VantoPlayset.Sockets;

/// <summary>Shows the progress of a packable stack on each signal, and passes the signal on if there was something to show.</summary>
public abstract class PackableStackFollower : SignalRelay
{
    [Authored] internal PackableStack? m_PackableStack;
    [Authored] internal Component? m_MotionCurve;

    /// <summary>The stack that is followed.</summary>
    public PackableStack? PackableStack => m_PackableStack.OrNull();

    /// <summary>What is made of the progress; without one, a straight line.</summary>
    public IParametricFloat? MotionCurve => m_MotionCurve.As<IParametricFloat>();

    /// <summary>The stack's socket.</summary>
    public Socket? Socket => PackableStack?.Socket;

    /// <summary>The stack's bottom piece.</summary>
    public ISocketable? StackBase => PackableStack?.BottomElement;

    /// <summary>Whether the progress is exactly 0.</summary>
    public bool IsUnpacked => PackableStack?.Progress == 0f;

    /// <summary>Whether the progress is exactly 1.</summary>
    public bool IsPacked => PackableStack?.Progress == 1f;
}
