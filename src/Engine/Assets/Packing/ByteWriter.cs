using System.Buffers;
using System.Runtime.InteropServices;
using System.Text;

namespace Engine;

/// <summary>Collects the bytes of a content file. Plain data goes in as it lies in memory, little-endian wherever we run.</summary>
internal sealed class ByteWriter
{
    private readonly ArrayBufferWriter<byte> m_Bytes = new();

    public ReadOnlySpan<byte> Written => m_Bytes.WrittenSpan;

    public void Put(ReadOnlySpan<byte> bytes) => m_Bytes.Write(bytes);

    public void Write<T>(T value) where T : unmanaged => Put(MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in value)));

    /// <summary>Writes a number that is not negative, seven bits a byte.</summary>
    public void Number(int value)
    {
        for (; value >= 0x80; value >>= 7) Write((byte)(value | 0x80));
        Write((byte)value);
    }

    public void CountOrNone(int? count) => Number(count + 1 ?? 0);

    public void Text(string? text)
    {
        var bytes = text is null ? null : Encoding.UTF8.GetBytes(text);
        CountOrNone(bytes?.Length);
        Put(bytes);
    }

    public void Many<T>(IReadOnlyCollection<T> items, Action<T> write)
    {
        Number(items.Count);
        foreach (var item in items) write(item);
    }
}
