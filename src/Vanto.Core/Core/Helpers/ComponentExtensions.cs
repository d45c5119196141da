namespace VantoUtils;

/// <summary>Searches below a component, by depth or by breadth.</summary>
public static class ComponentExtensions
{
    /// <summary>The first component of a type at or below an object; breadth first, that is the one nearest to it.</summary>
    public static T? GetComponentInChildren<T>(this Component component, bool includeInactive, bool breadthFirst = false) where T : class
    {
        if (!breadthFirst) return component.GetInChildren<T>(includeInactive);

        var queue = new Queue<Transform>([component.Transform]);
        while (queue.TryDequeue(out var next))
        {
            if (!includeInactive && !next.Object.ActiveInHierarchy) continue;
            if (next.Object.Get<T>() is { } found) return found;
            next.EnqueueChildren(queue);
        }

        return null;
    }

    /// <summary>Appends the direct children to a queue, in their order.</summary>
    public static void EnqueueChildren(this Transform transform, Queue<Transform> queue)
    {
        foreach (var child in transform.Children) queue.Enqueue(child);
    }
}
