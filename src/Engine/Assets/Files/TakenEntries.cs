using System.Runtime.CompilerServices;
using System.Threading;

namespace Engine;

/// <summary>The entries of one open file that have become objects, so that an asset reached in two ways is one object.</summary>
/// <param name="identities">
/// What each entry became, held weakly and for the whole run: an asset that outlives its bundle is still the one when that comes back,
/// and one that nobody uses is left to the collector.
/// </param>
internal sealed class TakenEntries(WeakReference<Node>?[] identities)
{
    /// <summary>One for all files, since entries link across them.</summary>
    private static readonly Lock s_Gate = new();

    private static readonly ConditionalWeakTable<Node, Node[]> s_NodesByTop = [];

    /// <summary>What the thread inside the gate has made so far. All is kept or none: parts may refer to a failed one.</summary>
    private static readonly List<(TakenEntries Owner, int Index, Node[] Nodes, bool IsNew)> s_Unfinished = [];

    private static int s_Depth;

    private readonly Node[]?[] m_Held = new Node[]?[identities.Length];
    private readonly WeakReference<Node>?[] m_Identities = identities;

    /// <summary>The nodes of an entry if they are at hand. It takes no lock: only whole entries get here.</summary>
    public Node[]? Held(int index) => Volatile.Read(ref m_Held[index]) is { } nodes && nodes[0].IsAlive() ? nodes : null;

    /// <summary>The nodes of an entry, read if need be. The reader announces them before it follows any link.</summary>
    public Node[] Take(int index, Func<Action<Node[]>, Node[]> read)
    {
        lock (s_Gate)
        {
            var mark = s_Unfinished.Count;
            Node[]? taken = null;
            s_Depth++;
            try
            {
                return taken = Recall(index) ?? read(nodes => Announce(index, nodes));
            }
            finally
            {
                if (taken is null) Forget(mark);
                if (--s_Depth == 0) HoldUnfinished();
            }
        }
    }

    /// <summary>Stops keeping alive the entries that a test picks by their index and their first node.</summary>
    public void LetGo(Func<int, Node, bool> picks)
    {
        for (var i = 0; i < m_Held.Length; i++)
        {
            if (m_Held[i] is { } nodes && picks(i, nodes[0])) m_Held[i] = null;
        }
    }

    private static void Forget(int mark)
    {
        foreach (var (owner, index, _, isNew) in s_Unfinished[mark..])
        {
            if (isNew) owner.m_Identities[index] = null;
        }

        s_Unfinished.RemoveRange(mark, s_Unfinished.Count - mark);
    }

    private static void HoldUnfinished()
    {
        foreach (var (owner, index, nodes, _) in s_Unfinished) Volatile.Write(ref owner.m_Held[index], nodes);
        s_Unfinished.Clear();
    }

    private Node[]? Recall(int index)
    {
        if (m_Identities[index] is not { } identity || !identity.TryGetTarget(out var top) || !top.IsAlive()) return null;
        var nodes = s_NodesByTop.TryGetValue(top, out var tree) ? tree : [top];
        s_Unfinished.Add((this, index, nodes, false));
        return nodes;
    }

    private void Announce(int index, Node[] nodes)
    {
        m_Identities[index] = new(nodes[0]);
        if (nodes.Length > 1) s_NodesByTop.Add(nodes[0], nodes);
        s_Unfinished.Add((this, index, nodes, true));
    }
}
