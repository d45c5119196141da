using System.Threading.Tasks;

namespace Engine;

/// <summary>A load that runs on a worker thread and ends on the main one, at the start of a later frame. Routines can yield it.</summary>
/// <remarks>Headless it always ends in the next frame, which waits for the worker: tests count frames, not time.</remarks>
/// <typeparam name="T">What the load brings.</typeparam>
public sealed class Loading<T> : IWaitable where T : class
{
    private readonly Task<Func<T?>> m_Work;
    private readonly Action m_Poll;
    private volatile float m_Progress;
    private bool m_IsFinishing;
    private Action<T>? m_Discard;

    /// <param name="work">The worker's share. It reports its progress, and returns the main thread's share.</param>
    internal Loading(Func<Action<float>, Func<T?>> work)
    {
        m_Work = ContentLibrary.Current.Run(() => work(progress => m_Progress = progress));
        GameLoop.Post(m_Poll = Poll);
    }

    /// <summary>Whether the load has ended, well or badly.</summary>
    public bool IsDone { get; private set; }

    /// <inheritdoc/>
    public bool KeepWaiting => !IsDone;

    /// <summary>How far the load has come, from 0 to 1; 1 only once it has ended.</summary>
    public float Progress => IsDone ? 1f : IsInLockstep ? 0f : Math.Min(m_Progress, 0.99f);

    /// <summary>What was loaded; null until then, after a failure, and if there is no such asset.</summary>
    public T? Result { get; private set; }

    /// <summary>Why the load failed, if it did. Whoever asked for the load reports that.</summary>
    public string? Error { get; private set; }

    private static bool IsInLockstep => Host.Current is HeadlessHost;

    /// <summary>Waits for the worker and ends the load inside the call.</summary>
    public T? Finish()
    {
        if (m_IsFinishing) return Result;
        m_IsFinishing = true;
        try
        {
            Result = m_Work.GetAwaiter().GetResult()();
        }
        catch (Exception exception)
        {
            Error = exception.Message;
            if (exception is not ContentException) Log.Exception(exception);
        }

        IsDone = true;
        if (m_Discard is { } discard) Abandon(discard);
        return Result;
    }

    /// <summary>Gives the load up: what it has brought or still brings is handed to a function that gets rid of it.</summary>
    public void Abandon(Action<T> discard)
    {
        m_Discard = discard;
        if (Result is not { } unwanted) return;
        Result = null;
        discard(unwanted);
    }

    private void Poll()
    {
        if (m_Work.IsCompleted || IsInLockstep) Finish();
        else GameLoop.Post(m_Poll);
    }
}
