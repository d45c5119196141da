namespace Engine;

/// <summary>
/// Finds components by class or interface: the own object first, then depth first in sibling order, whether enabled or not.
/// Downward searches skip objects whose own switch is off unless told otherwise; what lies above the start does not count.
/// </summary>
public static class Search
{
    /// <summary>The first component of a type on the object.</summary>
    public static T? Get<T>(this SceneObject item) where T : class
    {
        foreach (var component in item.Components)
        {
            if (component is T found) return found;
        }

        return null;
    }

    /// <summary>The first component of a type on the object or above it, nearest first.</summary>
    public static T? GetInParents<T>(this SceneObject item, bool includeInactive = true) where T : class
    {
        var reach = includeInactive ? Reach.AllAbove : Reach.ActiveAbove;
        if (SearchMisses.Holds(item, typeof(T), reach)) return null;
        for (var place = item.Transform; place is not null; place = place.Above)
        {
            if ((includeInactive || place.Object.ActiveInHierarchy) && place.Object.Get<T>() is { } found) return found;
        }

        SearchMisses.Note(item, typeof(T), reach);
        return null;
    }

    /// <summary>The first component of a type on the object or below it.</summary>
    public static T? GetInChildren<T>(this SceneObject item, bool includeInactive = false) where T : class
    {
        var reach = includeInactive ? Reach.AllBelow : Reach.ActiveBelow;
        if (SearchMisses.Holds(item, typeof(T), reach)) return null;
        if (Descend<T>(item, includeInactive, null) is { } found) return found;
        SearchMisses.Note(item, typeof(T), reach);
        return null;
    }

    /// <summary>All components of a type on the object. Pass a list to have it cleared and filled instead of a new one.</summary>
    public static List<T> GetAll<T>(this SceneObject item, List<T>? into = null) where T : class => AddOwn(item, Emptied(into));

    /// <summary>All components of a type on the object and above it, nearest first.</summary>
    public static List<T> GetAllInParents<T>(this SceneObject item, List<T>? into = null) where T : class
    {
        var found = Emptied(into);
        for (var place = item.Transform; place is not null; place = place.Above) AddOwn(place.Object, found);
        return found;
    }

    /// <summary>All components of a type on the object and below it.</summary>
    public static List<T> GetAllInChildren<T>(this SceneObject item, bool includeInactive = false, List<T>? into = null) where T : class
    {
        var found = Emptied(into);
        Descend(item, includeInactive, found);
        return found;
    }

    /// <summary>The first component on the object of a type that is only known at run time.</summary>
    public static Component? Get(this SceneObject item, Type type)
    {
        foreach (var component in item.Components)
        {
            if (type.IsInstanceOfType(component)) return component;
        }

        return null;
    }

    /// <summary>The first component on the object or below it of a type that is only known at run time.</summary>
    public static Component? GetInChildren(this SceneObject item, Type type, bool includeInactive = false)
    {
        if (IsHidden(item, includeInactive)) return null;
        if (item.Get(type) is { Life: < Life.Dying } own) return own;
        foreach (var child in item.Transform.Children)
        {
            if (child.Object.GetInChildren(type, includeInactive) is { } found) return found;
        }

        return null;
    }

    /// <inheritdoc cref="Get{T}(SceneObject)"/>
    public static T? Get<T>(this Component start) where T : class => start.Object.Get<T>();

    /// <inheritdoc cref="GetInParents{T}(SceneObject, bool)"/>
    public static T? GetInParents<T>(this Component start, bool includeInactive = true) where T : class =>
        start.Object.GetInParents<T>(includeInactive);

    /// <inheritdoc cref="GetInChildren{T}(SceneObject, bool)"/>
    public static T? GetInChildren<T>(this Component start, bool includeInactive = false) where T : class =>
        start.Object.GetInChildren<T>(includeInactive);

    /// <summary>A collaborator on the same object: the kept one while it lives, else one that is searched now and kept.</summary>
    public static T? Cached<T>(this Component start, ref T? kept) where T : class => kept.IsAlive() ? kept : kept = start.Get<T>();

    /// <summary>A collaborator on the object or above it: the kept one while it lives, else one that is searched now and kept.</summary>
    public static T? CachedInParents<T>(this Component start, ref T? kept) where T : class =>
        kept.IsAlive() ? kept : kept = start.GetInParents<T>();

    /// <summary>A collaborator on the object or below it: the kept one while it lives, else one that is searched now and kept.</summary>
    public static T? CachedInChildren<T>(this Component start, ref T? kept, bool includeInactive = false) where T : class =>
        kept.IsAlive() ? kept : kept = start.GetInChildren<T>(includeInactive);

    private static bool IsHidden(SceneObject item, bool includeInactive) =>
        item.Life >= Life.Dying || !(includeInactive || item.ActiveSelf);

    private static List<T> Emptied<T>(List<T>? list)
    {
        list?.Clear();
        return list ?? [];
    }

    private static List<T> AddOwn<T>(SceneObject item, List<T> into) where T : class
    {
        foreach (var component in item.Components)
        {
            if (component is T found) into.Add(found);
        }

        return into;
    }

    /// <summary>Returns the first match, or, given a list, gathers all of them there.</summary>
    private static T? Descend<T>(SceneObject item, bool includeInactive, List<T>? all) where T : class
    {
        if (IsHidden(item, includeInactive)) return null;
        foreach (var component in item.Components)
        {
            if (component is not T match || component.Life >= Life.Dying) continue;
            if (all is null) return match;
            all.Add(match);
        }

        foreach (var child in item.Transform.Children)
        {
            if (Descend(child.Object, includeInactive, all) is { } found) return found;
        }

        return null;
    }
}
