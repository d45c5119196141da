namespace Engine;

/// <summary>The one place that runs created, enabled and disabled callbacks, by comparing what a component is and should be.</summary>
internal static class Waking
{
    /// <summary>Components that wait for their turn. Calls from inside callbacks stack theirs on top.</summary>
    private static readonly List<Component> s_Waiting = [];

    /// <summary>Brings a tree in line after its switch or its parent changed.</summary>
    public static void Update(SceneObject top) => Update([top]);

    /// <summary>Brings several trees in line together, so that all of them are active before the first callback runs.</summary>
    public static void Update(ReadOnlySpan<SceneObject> tops)
    {
        // Sleeping trees, which other threads build, must leave before they touch the shared list.
        var anyChange = false;
        foreach (var top in tops) anyChange |= ShouldBeActive(top) != top.ActiveInHierarchy;
        if (!anyChange) return;

        var first = s_Waiting.Count;
        foreach (var top in tops) Flag(top);
        var end = s_Waiting.Count;
        for (var i = first; i < end; i++) Sync(s_Waiting[i]);
        s_Waiting.RemoveRange(first, end - first);
    }

    /// <summary>Brings one component in line with its state at this moment, whatever earlier callbacks did to it.</summary>
    public static void Sync(Component component)
    {
        if (!component.WasCreated && !IsAsleep(component))
        {
            component.WasCreated = true;
            if (component.Kind.Has(Callbacks.Created)) component.Raise(Callbacks.Created);
        }

        // Also one that never had its turn may own routines: others can call it as soon as its object is active.
        if (IsAsleep(component)) component.StopAllRoutines();
        if (!component.WasCreated || component.IsActiveAndEnabled == component.IsOn) return;

        component.IsOn = !component.IsOn;
        Schedule.NoteSwitch(component);
        var callback = component.IsOn ? Callbacks.Enabled : Callbacks.Disabled;
        if (component.Kind.Has(callback)) component.Raise(callback);
    }

    private static bool IsAsleep(Component component) => !component.Object.ActiveInHierarchy || component.Life >= Life.Dying;

    private static bool ShouldBeActive(SceneObject item) =>
        item is { ActiveSelf: true, Life: < Life.Dying, Transform.Above.Object.ActiveInHierarchy: true };

    private static void Flag(SceneObject item)
    {
        var active = ShouldBeActive(item);
        if (active == item.ActiveInHierarchy) return;
        item.ActiveInHierarchy = active;
        s_Waiting.AddRange(item.Components);
        foreach (var child in item.Transform.Children) Flag(child.Object);
    }
}
