namespace VantoKinlo.Storage.ReserveFiles;

/// <summary>The first bytes of a <see cref="ReserveFile"/>, stored little-endian in this order.</summary>
/// <param name="Label">What marks the file as a reserve file.</param>
/// <param name="Version">The version of the layout.</param>
/// <param name="ContentsSize">How many of the bytes that follow are payload; the rest is zeros.</param>
public readonly record struct ReserveFileHeader(uint Label, uint Version, long ContentsSize)
{
    /// <summary>The label of every reserve file.</summary>
    public const uint VantoLabel = 0x5A90;

    /// <summary>The header's length in bytes.</summary>
    public const int SizeOf = 16;

    internal const uint CurrentVersion = 1;

    /// <summary>Makes the header for a payload of some length.</summary>
    public ReserveFileHeader(long contentsSize) : this(VantoLabel, CurrentVersion, contentsSize) { }
}
