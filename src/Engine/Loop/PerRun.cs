namespace Engine;

/// <summary>
/// Static state that starts afresh with each run of the game. The program has one run; tests have one each, in one process.
/// </summary>
/// <param name="initial">Makes the value that a run begins with; without it, that is the type's default.</param>
public sealed class PerRun<T>(Func<T>? initial = null)
{
    private T m_Value = default!;
    private int m_Run = -1;

    /// <summary>The value in the present run.</summary>
    public ref T Value
    {
        get
        {
            if (m_Run != GameLoop.Run) (m_Value, m_Run) = (initial is null ? default! : initial(), GameLoop.Run);
            return ref m_Value;
        }
    }
}
