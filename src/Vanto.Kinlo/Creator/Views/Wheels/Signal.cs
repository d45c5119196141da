namespace VantoKinlo.Creator.Views.Controls;

/// <summary>The rotation that a group of wheels shares. Its lock is an agreement among them, not a guard.</summary>
public sealed class Signal : Component
{
    private Node? m_Context;

    /// <summary>Somebody took the lock.</summary>
    public event Action<Signal>? OnLock;

    /// <summary>The lock was given up or broken.</summary>
    public event Action<Signal>? OnUnlock;

    /// <summary>The detent that the group stands on, counted counter-clockwise without end.</summary>
    public int Index { get; set; }

    /// <summary>The rotation beyond that detent, in detents.</summary>
    public float Value { get; set; }

    /// <summary>Who holds the lock.</summary>
    public Node? Context => m_Context.OrNull();

    /// <summary>Why it is held.</summary>
    public SignalType Type { get; private set; }

    /// <summary>Takes the lock if it is free.</summary>
    public bool Lock(Node context, SignalType type)
    {
        if (Context is not null) return false;
        (m_Context, Type) = (context, type);
        OnLock?.Invoke(this);
        return true;
    }

    /// <summary>Frees the lock, whoever holds it.</summary>
    public bool Unlock()
    {
        if (Context is null) return false;
        (m_Context, Type) = (null, SignalType.Unknown);
        OnUnlock?.Invoke(this);
        return true;
    }
}
