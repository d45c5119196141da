using System.Collections.Concurrent;

namespace Engine;

/// <summary>The driver's names for what one asset holds on the card; 0 where it holds nothing of that sort.</summary>
internal sealed class DeviceCopy : IDisposable
{
    public uint Layout, Vertices, Indices;
    public int IndexCount;
    public uint Texture;
    public uint Frame, SampledFrame, SampledColors, Stencil;

    // Any thread may let go of a copy, the collector's included, but only the drawing thread may talk to the driver.
    ~DeviceCopy() => Abandoned.Enqueue(this);

    /// <summary>Copies that the device has yet to delete.</summary>
    public static ConcurrentQueue<DeviceCopy> Abandoned { get; } = new();

    public void Dispose()
    {
        GC.SuppressFinalize(this);
        Abandoned.Enqueue(this);
    }
}
