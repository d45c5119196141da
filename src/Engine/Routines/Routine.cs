namespace Engine;

/// <summary>The handle of a running iterator. It ends for good when its owner's object goes inactive.</summary>
public sealed class Routine
{
    /// <summary>Keeps a wait of whole frames from costing one more through rounding.</summary>
    private const double Slack = 1e-6;

    private IEnumerator m_Current;
    private Stack<IEnumerator>? m_Callers;
    private List<Routine>? m_Waiters;
    private object? m_Awaited;
    private int m_YieldedInFrame;
    private double m_DueAt;
    private bool m_IsStepping;
    private bool m_WasStopped;

    internal Routine(Component owner, IEnumerator steps)
    {
        Owner = owner;
        Steps = m_Current = steps;
    }

    /// <summary>Whether the routine has finished, failed or been stopped.</summary>
    public bool IsDone { get; private set; }

    internal Component Owner { get; }

    internal IEnumerator Steps { get; }

    internal bool AwaitsEndOfFrame => m_Awaited == Wait.EndOfFrame;

    /// <summary>Ends the routine and runs its <c>finally</c> blocks; from inside its own step, when that step returns.</summary>
    public void Stop()
    {
        if (IsDone) return;
        m_WasStopped = true;
        if (!m_IsStepping) End();
    }

    /// <summary>Takes the next step if what the routine waits for has come, end-of-frame waits aside.</summary>
    internal void Poll()
    {
        if (IsDone || AwaitsEndOfFrame || m_YieldedInFrame == FrameClock.Frame) return;
        if (m_Awaited is Routine { IsDone: false } || FrameClock.ExactTime < m_DueAt - Slack) return;
        Step();
    }

    /// <summary>Runs on to the next wait.</summary>
    internal void Step()
    {
        m_IsStepping = true;
        var goesOn = Advance();
        m_IsStepping = false;
        m_YieldedInFrame = FrameClock.Frame;
        if (!goesOn || m_WasStopped) End();
    }

    private bool Advance()
    {
        try
        {
            while (!m_WasStopped)
            {
                if (m_Awaited is IWaitable { KeepWaiting: true }) return true;
                m_Awaited = null;
                if (!m_Current.MoveNext())
                {
                    if (!ReturnToCaller()) return false;
                }
                else if (m_WasStopped || BeginWait(m_Current.Current))
                {
                    return true;
                }
            }

            return false;
        }
        catch (Exception exception)
        {
            // The caller of a failed inner iterator goes on, but a frame later: it might call it again at once, for ever.
            Log.Exception(exception, Owner);
            m_Awaited = null;
            return ReturnToCaller();
        }
    }

    /// <summary>Takes note of what was yielded and tells whether the step ends with it.</summary>
    private bool BeginWait(object? yielded)
    {
        switch (yielded)
        {
            case Wait wait:
                (m_Awaited, m_DueAt) = (wait, FrameClock.ExactTime + wait.Duration);
                return true;

            case Routine { IsDone: false } other:
                (other.m_Waiters ??= []).Add(this);
                m_Awaited = other;
                return true;

            case IWaitable:
                m_Awaited = yielded;
                return false;

            case IEnumerator inner:
                (m_Callers ??= new()).Push(m_Current);
                m_Current = inner;
                return false;

            default:
                return true;
        }
    }

    private bool ReturnToCaller()
    {
        if (m_Callers is not { Count: > 0 }) return false;
        Dispose(m_Current);
        m_Current = m_Callers.Pop();
        return true;
    }

    private void End()
    {
        IsDone = true;
        m_Awaited = null;
        Owner.RoutineCount--;
        while (ReturnToCaller()) { }
        Dispose(m_Current);

        // Whoever stops a routine may be walking a list that its waiters would change: those are left to the next poll.
        if (m_WasStopped || m_Waiters is null) return;
        foreach (var waiter in m_Waiters)
        {
            if (!waiter.IsDone) waiter.Step();
        }
    }

    private static void Dispose(IEnumerator steps) => Guarded.Run(static steps => (steps as IDisposable)?.Dispose(), steps);
}
