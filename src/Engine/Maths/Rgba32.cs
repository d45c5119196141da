namespace Engine;

/// <summary>A colour as four bytes, the way vertices and pixels store it.</summary>
public readonly record struct Rgba32(byte R, byte G, byte B, byte A = 255)
{
    /// <summary>Opaque white, which tints nothing.</summary>
    public static Rgba32 White => new(255, 255, 255);

    /// <summary>Widens the bytes to shares.</summary>
    public static implicit operator Rgba(Rgba32 c) => new(c.R / 255f, c.G / 255f, c.B / 255f, c.A / 255f);

    /// <summary>Rounds the shares to bytes.</summary>
    public static implicit operator Rgba32(Rgba c) => new(ToByte(c.R), ToByte(c.G), ToByte(c.B), ToByte(c.A));

    /// <summary>The eight upper-case digits RRGGBBAA.</summary>
    public string ToHex() => Convert.ToHexString([R, G, B, A]);

    private static byte ToByte(float share) => (byte)MathF.Round(Maths.Clamp01(share) * 255f);
}
