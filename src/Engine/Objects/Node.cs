using System.Threading;

namespace Engine;

/// <summary>Anything that authored fields can refer to and that can be destroyed: objects, components and assets.</summary>
public abstract class Node
{
    private static int s_LastId;

    private int m_Id;

    private protected Node() { }

    /// <summary>A number that no other node of this process has.</summary>
    public int Id => m_Id != 0 ? m_Id : m_Id = Interlocked.Increment(ref s_LastId);

    /// <summary>How far destruction has come.</summary>
    internal Life Life { get; set; }

    /// <summary>The node's copy, only while a clone is being made.</summary>
    internal Node? Twin { get; set; }
}
