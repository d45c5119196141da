using System.Runtime.InteropServices;

namespace VantoTouch;

/// <summary>Keeps observers by priority, and holds back changes to their list until the outermost dispatch is over.</summary>
/// <typeparam name="TObserver">The kind of observer.</typeparam>
/// <typeparam name="TBinding">Its registration.</typeparam>
public abstract class TouchHandler<TObserver, TBinding> where TObserver : class where TBinding : TouchBinding<TObserver>
{
    private static readonly Comparison<TBinding> s_Order = TouchBinding<TObserver>.Compare;

    /// <summary>A toy that comes to the front gives all that it passes a new priority: finding a binding must not search.</summary>
    private readonly Dictionary<TObserver, TBinding> m_ByObserver = new(ReferenceEqualityComparer.Instance);

    private readonly List<TBinding> m_Bindings = [];
    private readonly List<TBinding> m_BindingsToAdd = [];
    private readonly List<TBinding> m_BindingsToRemove = [];
    private readonly string m_LockedMessage;

    private protected TouchHandler(string lockedMessage) => m_LockedMessage = lockedMessage;

    /// <summary>The registrations in force; in the order of asking unless <see cref="Dirty"/>.</summary>
    public ReadOnlySpan<TBinding> Bindings => CollectionsMarshal.AsSpan(m_Bindings);

    /// <summary>Whether the bindings will be sorted before the next dispatch.</summary>
    public bool Dirty { get; private protected set; }

    /// <summary>Whether a dispatch is running.</summary>
    public bool IsLocked => DispatchLockCount > 0;

    private protected int DispatchLockCount { get; private set; }

    /// <summary>The binding of an observer, also one that is waiting to be added or removed.</summary>
    public TBinding? GetBinding(TObserver observer) => m_ByObserver.GetValueOrDefault(observer);

    /// <summary>Signs an observer out; it is not told how the touches that it holds end.</summary>
    public void Remove(TObserver observer)
    {
        if (GetBinding(observer) is { IsLeaving: false } binding) RemoveBinding(binding);
    }

    /// <summary>Forgets all observers.</summary>
    /// <exception cref="InvalidOperationException">A dispatch is running.</exception>
    public void Clear()
    {
        if (IsLocked) throw new InvalidOperationException(m_LockedMessage);
        m_ByObserver.Clear();
        m_Bindings.Clear();
        Dirty = false;
    }

    /// <summary>The binding of an observer that is being added again, which calls off its removal.</summary>
    private protected TBinding? KeepBinding(TObserver observer)
    {
        if (!m_ByObserver.TryGetValue(observer, out var binding)) return null;
        if (binding.IsLeaving) m_BindingsToRemove.Remove(binding);
        binding.IsLeaving = false;
        return binding;
    }

    private protected void AddBinding(TBinding binding)
    {
        m_ByObserver.Add(binding.Observer, binding);
        (IsLocked ? m_BindingsToAdd : m_Bindings).Add(binding);
        Dirty = true;
    }

    private protected void IncreaseDispatchLock()
    {
        if (Dirty && !IsLocked)
        {
            m_Bindings.Sort(s_Order);
            Dirty = false;
        }

        DispatchLockCount++;
    }

    private protected void DecreaseDispatchLock()
    {
        if (--DispatchLockCount > 0) return;
        m_Bindings.AddRange(m_BindingsToAdd);
        m_BindingsToAdd.Clear();
        foreach (var binding in m_BindingsToRemove) RemoveBinding(binding);
        m_BindingsToRemove.Clear();
    }

    private void RemoveBinding(TBinding binding)
    {
        if (IsLocked)
        {
            binding.IsLeaving = true;
            m_BindingsToRemove.Add(binding);
            return;
        }

        m_ByObserver.Remove(binding.Observer);
        m_Bindings.Remove(binding);
    }
}
