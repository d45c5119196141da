using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The components that get one of the recurring callbacks. A walk ends at the count it began with, so newcomers wait;
/// one that goes off keeps its slot, is skipped, and is swept out between walks.
/// </summary>
internal sealed class CallbackList(Callbacks callback)
{
    private readonly List<Component> m_Components = [];
    private bool m_HasGaps;

    public void NoteSwitch(Component component)
    {
        if (!component.Kind.Has(callback)) return;
        if (!component.IsOn) m_HasGaps = true;
        else if ((component.Listed & callback) == 0)
        {
            component.Listed |= callback;
            m_Components.Add(component);
        }
    }

    public void Run()
    {
        for (int i = 0, count = m_Components.Count; i < count; i++)
        {
            var component = m_Components[i];
            if (component.IsOn && (component.HadFirstFrame || MayGoFirst(component))) component.Raise(callback);
        }
    }

    public void Sweep()
    {
        if (!m_HasGaps) return;
        m_HasGaps = false;

        var slots = CollectionsMarshal.AsSpan(m_Components);
        var kept = 0;
        foreach (var component in slots)
        {
            if (component.IsOn) slots[kept++] = component;
            else component.Listed &= ~callback;
        }

        m_Components.RemoveRange(kept, slots.Length - kept);
    }

    /// <summary>Input comes before the first-frame callbacks, and a press must not be lost on a dispatcher that is one frame old.</summary>
    private bool MayGoFirst(Component component) => callback == Callbacks.Input && !Destruction.IsDoomed(component);
}
