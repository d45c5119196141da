using System.Buffers.Binary;
using System.Globalization;
using System.Security.Cryptography;

namespace Engine;

/// <summary>The 128 bits that tell one version of a bundle from another. All zero stands for none.</summary>
public readonly record struct ContentHash(UInt128 Bits)
{
    /// <summary>Whether this names a version at all.</summary>
    public bool IsValid => Bits != 0;

    /// <summary>The hash of some bytes.</summary>
    public static ContentHash Of(ReadOnlySpan<byte> bytes) => new(BinaryPrimitives.ReadUInt128BigEndian(SHA256.HashData(bytes)));

    /// <summary>Reads 32 hexadecimal digits; any other text gives the zero hash.</summary>
    public static ContentHash Parse(string? text) =>
        text?.Length == 32 && UInt128.TryParse(text, NumberStyles.AllowHexSpecifier, null, out var bits) ? new(bits) : default;

    /// <summary>The 32 hexadecimal digits.</summary>
    public override string ToString() => Bits.ToString("x32", CultureInfo.InvariantCulture);
}
