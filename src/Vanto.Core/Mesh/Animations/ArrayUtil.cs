namespace VantoMesh.Internal;

/// <summary>Compares and tidies arrays that content may have left out.</summary>
public static class ArrayUtil
{
    /// <summary>Whether both are missing, or hold equal elements in the same order.</summary>
    public static bool Equal<T>(T[]? a, T[]? b) => a == b || (a is not null && b is not null && Enumerable.SequenceEqual(a, b));

    /// <summary>The first of each element; the very same array if it has no repeats.</summary>
    public static T[]? Unique<T>(T[]? array) => array is null ? null : Narrowed(array, [.. array.Distinct()]);

    /// <summary>Like <see cref="Unique"/>, and without absent elements.</summary>
    public static T[]? UniqueAndNotNull<T>(T[]? array) =>
        array is null ? null : Narrowed(array, [.. array.Where(element => element.IsAlive()).Distinct()]);

    /// <summary>The element at an index, or the default where there is no such element.</summary>
    internal static T? At<T>(T[]? array, int index) => array is not null && (uint)index < (uint)array.Length ? array[index] : default;

    private static T[] Narrowed<T>(T[] all, T[] kept) => kept.Length == all.Length ? all : kept;
}
