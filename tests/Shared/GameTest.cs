namespace Tests;

/// <summary>A test that runs the game headless. It fails if anything logs an error that the test has not taken.</summary>
public abstract class GameTest : IDisposable
{
    private static GameTest? s_Running;

    private readonly List<(LogType Type, string Text)> m_Entries = [];
    private readonly ILogHandler m_Handler;

    protected GameTest()
    {
        // A test whose constructor failed is never disposed, and would keep all later ones from starting.
        s_Running?.EndRun();
        m_Handler = Log.Handler;
        Host = new();
        s_Running = this;
        Log.Logged += Record;
        GameTypes.Add(GetType().Assembly);
    }

    protected HeadlessHost Host { get; private set; }

    /// <summary>The bytes that some work allocates on this thread.</summary>
    protected static long AllocatedBy(Action work)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        work();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    /// <summary>Ends the run as closing the window does, and begins another.</summary>
    protected void Restart()
    {
        Host.Dispose();
        Host = new();
    }

    /// <summary>Takes the errors and exceptions logged so far, so that they do not fail the test.</summary>
    protected List<string> TakeErrors() => Take(type => type is LogType.Error or LogType.Assert or LogType.Exception);

    protected List<string> TakeWarnings() => Take(type => type == LogType.Warning);

    protected List<string> TakeInfos() => Take(type => type == LogType.Log);

    public virtual void Dispose()
    {
        EndRun();
        FailOnErrors();
    }

    /// <summary>Fails the test if anything has logged an error that was not taken.</summary>
    protected void FailOnErrors()
    {
        if (TakeErrors() is [_, ..] errors) Assert.Fail($"The game logged errors:\n{string.Join('\n', errors.Take(5))}");
    }

    private void EndRun()
    {
        s_Running = null;
        Host.Dispose();
        Log.Logged -= Record;
        Log.Handler = m_Handler;
    }

    private void Record(string text, string stack, LogType type)
    {
        lock (m_Entries) m_Entries.Add((type, stack.Length == 0 ? text : $"{text}\n{stack}"));
    }

    private List<string> Take(Predicate<LogType> wanted)
    {
        lock (m_Entries)
        {
            var texts = m_Entries.Where(entry => wanted(entry.Type)).Select(entry => entry.Text).ToList();
            m_Entries.RemoveAll(entry => wanted(entry.Type));
            return texts;
        }
    }
}
