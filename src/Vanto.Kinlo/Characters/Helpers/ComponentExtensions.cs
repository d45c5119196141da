namespace VantoKinlo.Utils;

/// <summary>Searches that respect where one rig or part ends and another begins.</summary>
public static class ComponentExtensions
{
    /// <summary>The nearest component of a type at or above a component.</summary>
    public static T? GetComponentInParent<T>(this Component comp, bool includeInactive) where T : class =>
        comp.GetInParents<T>(includeInactive);

    /// <summary>The nearest component of a type at or above a component, no higher than the first object with a limit on it.</summary>
    public static T? GetComponentInParentUntil<T, TLimit>(this Component comp) where T : class where TLimit : class =>
        comp.Transform.NearestUntil<T, TLimit>();

    /// <summary>The first component of a type that belongs to an owner, and not to another one inside it.</summary>
    public static T? GetComponentInChildrenUntilAnother<T, TOwner>(this TOwner? owner, bool includeInactive)
        where T : class where TOwner : Component => owner.GetComponentsInChildrenUntilAnother<T, TOwner>(includeInactive).FirstOrDefault();

    /// <summary>All components of a type that belong to an owner, and not to another one inside it.</summary>
    public static List<T> GetComponentsInChildrenUntilAnother<T, TOwner>(this TOwner? owner, bool includeInactive)
        where T : class where TOwner : Component => owner.IsAlive() ? owner.Own<T, TOwner>(includeInactive) : [];

    /// <summary>The component of a type beside a component, added if there is none.</summary>
    public static T GetOrAddComponent<T>(this Component component) where T : Component => component.Object.GetOrAdd<T>();

    /// <summary>The first component of a type at or below a component that passes a check, depth first.</summary>
    public static T? GetComponentInChildren<T>(this Component component, bool includeInactive, Func<T, bool> checkComponentFunc)
        where T : class
    {
        return Search(component.Object);

        T? Search(SceneObject item)
        {
            if (item.GetAll<T>().FirstOrDefault(checkComponentFunc) is { } own) return own;
            foreach (var child in item.Transform.Children)
            {
                if ((includeInactive || child.Object.ActiveInHierarchy) && Search(child.Object) is { } found) return found;
            }
            return null;
        }
    }

    /// <summary>The names from the top of the tree down to the component's type, for messages.</summary>
    public static string GetHierarchyPath(this Component? component) =>
        component.IsAlive() ? $"{component.Object.GetHierarchyPath()}/{component.GetType().Name}" : "<null>";

    internal static T? NearestUntil<T, TLimit>(this Transform? start) where T : class where TLimit : class
    {
        for (var place = start; place is not null; place = place.Parent)
        {
            if (place.Object.Get<T>() is { } found) return found;
            if (place.Object.Get<TLimit>() is not null) break;
        }
        return null;
    }

    internal static List<T> Own<T, TOwner>(this TOwner owner, bool includeInactive = true) where T : class where TOwner : Component
    {
        var found = owner.Object.GetAllInChildren<T>(includeInactive);
        found.RemoveAll(each => (each as Component)?.GetInParents<TOwner>() != owner);
        return found;
    }

    /// <summary>All of a type at or below a component, but for those that only stand until the end of the frame.</summary>
    internal static List<T> Staying<T>(this Component top) where T : class =>
        top.Object.GetAllInChildren<T>(includeInactive: true).FindAll(each => each is Component component && !component.IsDoomed());
}
