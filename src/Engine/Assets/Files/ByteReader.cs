using System.IO;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

namespace Engine;

/// <summary>Reads what a <see cref="ByteWriter"/> wrote, and trusts none of it: no count or index can reach past the data.</summary>
internal sealed class ByteReader(byte[] bytes)
{
    private int m_Position;

    /// <summary>Each item has a byte of its own. Without this sum, every sequence inside another could claim all that is left.</summary>
    private int m_Unclaimed = bytes.Length;

    private int Left => bytes.Length - m_Position;

    public ReadOnlySpan<byte> Take(int count)
    {
        if ((uint)count > (uint)Left) throw new InvalidDataException("it ends too early");
        m_Position += count;
        return bytes.AsSpan(m_Position - count, count);
    }

    public T Read<T>() where T : unmanaged => MemoryMarshal.Read<T>(Take(Unsafe.SizeOf<T>()));

    public int Number()
    {
        for (long value = 0, shift = 0; shift < 35; shift += 7)
        {
            var group = Take(1)[0];
            value |= (group & 0x7FL) << (int)shift;
            if (group < 0x80 && value <= int.MaxValue) return (int)value;
        }

        throw new InvalidDataException("a number is too large");
    }

    /// <summary>A number below a limit.</summary>
    public int Index(int limit) =>
        Number() is var index && index < limit ? index : throw new InvalidDataException("an index is out of range");

    /// <summary>The number of the items that follow; it is safe to allocate that many.</summary>
    public int Count() => Index(Left);

    /// <summary>The same for a sequence that may be absent, whose items take at least so many bytes each.</summary>
    public int? CountOrNone(int itemSize = 1)
    {
        var count = Number() - 1;
        if (count > Left / itemSize || count > m_Unclaimed) throw new InvalidDataException("a count is larger than the data");
        m_Unclaimed -= Math.Max(count, 0);
        return count < 0 ? null : count;
    }

    public string? TextOrNone() => CountOrNone() is { } length ? Encoding.UTF8.GetString(Take(length)) : null;

    public string Text() => TextOrNone() ?? "";

    public T[] Many<T>(Func<ByteReader, T> read)
    {
        var items = new T[Count()];
        for (var i = 0; i < items.Length; i++) items[i] = read(this);
        return items;
    }
}
