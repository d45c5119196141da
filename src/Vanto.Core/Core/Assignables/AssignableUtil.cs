namespace VantoCore.Assignables;

/// <summary>Hands a value to every component that wants one of its type. A missing target gets nothing.</summary>
public static class AssignableUtil
{
    /// <summary>Hands a value to the components of one object.</summary>
    public static void Assign<T>(T value, SceneObject? target) => HandOut(value, target.OrNull()?.GetAll<IAssignable<T>>());

    /// <inheritdoc cref="Assign{T}(T, SceneObject?)"/>
    public static void Assign<T>(T value, Component? target) => Assign(value, target.OrNull()?.Object);

    /// <summary>Hands a value to the components of an object and of all below it.</summary>
    public static void AssignInChildren<T>(T value, SceneObject? target, bool includeInactive) =>
        HandOut(value, target.OrNull()?.GetAllInChildren<IAssignable<T>>(includeInactive));

    /// <inheritdoc cref="AssignInChildren{T}(T, SceneObject?, bool)"/>
    public static void AssignInChildren<T>(T value, Component? target, bool includeInactive) =>
        AssignInChildren(value, target.OrNull()?.Object, includeInactive);

    private static void HandOut<T>(T value, List<IAssignable<T>>? takers)
    {
        foreach (var taker in takers ?? []) taker.Assign(value);
    }
}
