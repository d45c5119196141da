/*
 * Copies values between memory and bytes without a conversion per field, so the bytes have the
 * layout of the type in memory. Read and ReadMany go from bytes to a boxed value, an array or a
 * list, and ToBytes goes the other way from either kind of sequence. Lists need the element type
 * at compile time, so ReadMany makes an Of<T> for each and keeps it in s_Lists.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Moves plain values to and from bytes as blocks, whatever their type.</summary>
internal abstract class PlainData
{
    private const BindingFlags InstanceFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly ConcurrentDictionary<Type, PlainData> s_Lists = new();
    private static readonly ConcurrentDictionary<Type, bool> s_HasGaps = new();

    /// <summary>
    /// The number of bytes copied comes from the type and not from the span, so the span must hold
    /// at least one whole value.
    /// </summary>
    public static object? Read(Type type, ReadOnlySpan<byte> bytes) =>
        RuntimeHelpers.Box(ref MemoryMarshal.GetReference(bytes), type.TypeHandle);

    /// <summary>Makes an array or list of plain values from bytes that fill it exactly.</summary>
    public static IList ReadMany(ValueShape sequence, Type element, int count, ReadOnlySpan<byte> bytes)
    {
        if (sequence.Kind == ValueKind.List)
        {
            // An empty list is made apart, because ReadList takes a reference to element 0.
            return count == 0
                ? (IList)Activator.CreateInstance(sequence.Type)!
                : s_Lists.GetOrAdd(element, static type => (PlainData)Activator.CreateInstance(typeof(Of<>).MakeGenericType(type))!)
                    .ReadList(count, bytes);
        }

        var array = Array.CreateInstanceFromArrayType(sequence.Type, count);
        bytes.CopyTo(BytesOf(array, element));
        return array;
    }

    public static ReadOnlySpan<byte> ToBytes(IList values, Type element)
    {
        var array = Array.CreateInstance(element, values.Count);
        if (!HasGaps(element)) values.CopyTo(array, 0);
        else for (var i = 0; i < values.Count; i++) array.SetValue(WithClearGaps(values[i]), i);
        return BytesOf(array, element);
    }

    protected abstract IList ReadList(int count, ReadOnlySpan<byte> bytes);

    private static Span<byte> BytesOf(Array array, Type element) =>
        MemoryMarshal.CreateSpan(ref MemoryMarshal.GetArrayDataReference(array), array.Length * SizeOf(element));

    private static int SizeOf(Type type) => RuntimeHelpers.SizeOf(type.TypeHandle);

    /// <summary>
    /// A struct has gaps if its fields add up to less than its size, or if one of them has gaps
    /// itself. A byte and an int make 5 bytes, but normally fill 8.
    /// </summary>
    private static bool HasGaps(Type type) => !type.IsPrimitive && s_HasGaps.GetOrAdd(type, static type =>
        type.GetFields(InstanceFields) is var fields
        && (fields.Sum(field => SizeOf(field.FieldType)) != SizeOf(type) || fields.Any(field => HasGaps(field.FieldType))));

    /// <summary>The padding between a struct's fields holds whatever was on the stack, and must not make two builds differ.</summary>
    private static object? WithClearGaps(object? value)
    {
        if (value is null || !HasGaps(value.GetType())) return value;
        // The new object starts as all zeros and only its fields are written, so the padding stays
        // zero.
        var clear = RuntimeHelpers.GetUninitializedObject(value.GetType());
        foreach (var field in value.GetType().GetFields(InstanceFields)) field.SetValue(clear, WithClearGaps(field.GetValue(value)));
        return clear;
    }

    private sealed class Of<T> : PlainData
    {
        protected override IList ReadList(int count, ReadOnlySpan<byte> bytes)
        {
            var list = new List<T>(count);
            // The count is set without clearing the new elements, so the bytes have to cover them
            // all.
            CollectionsMarshal.SetCount(list, count);
            ref var first = ref Unsafe.As<T, byte>(ref CollectionsMarshal.AsSpan(list)[0]);
            bytes.CopyTo(MemoryMarshal.CreateSpan(ref first, count * Unsafe.SizeOf<T>()));
            return list;
        }
    }
}
