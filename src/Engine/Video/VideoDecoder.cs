using SkiaSharp;

namespace Engine;

/// <summary>Reads the frames of a clip, one at a time and on any thread.</summary>
internal sealed class VideoDecoder(VideoClip clip) : IDisposable
{
    // A few bytes of a hostile file can claim frames of a gigabyte.
    private const int LongestSide = 4096;

    /// <summary>For a frame that names no length.</summary>
    private const int UsualMilliseconds = 40;

    private SKCodec? m_Codec;
    private SKCodecFrameInfo[] m_Frames = [];
    private Rgba32[] m_Pixels = [];

    public int FrameCount => Math.Max(m_Frames.Length, 1);

    /// <summary>The frame that was read last.</summary>
    public int Frame { get; private set; } = -1;

    /// <summary>How long that frame is to be shown.</summary>
    public float Seconds => (m_Frames.ElementAtOrDefault(Frame).Duration is > 0 and var stated ? stated : UsualMilliseconds) / 1000f;

    /// <summary>Reads the frame that is nearest to an index; false if the clip is damaged or none at all.</summary>
    public unsafe bool Read(long index)
    {
        if ((m_Codec ??= Open()) is not { } codec) return false;
        var frame = (int)Math.Clamp(index, 0, FrameCount - 1);

        // Going on from the frame before saves reading all since the last whole one.
        var follows = frame > 0 && frame == Frame + 1 && m_Frames[frame].RequiredFrame >= 0;
        var options = follows ? new SKCodecOptions(frame, Frame) : new SKCodecOptions(frame);
        var layout = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        Frame = frame;
        fixed (Rgba32* pixels = m_Pixels) return codec.GetPixels(layout, (nint)pixels, options) == SKCodecResult.Success;
    }

    /// <summary>Puts the frame into a texture, which has its bottom row first.</summary>
    public void CopyTo(Texture picture)
    {
        if (m_Codec?.Info is not { Width: var width, Height: var height }) return;
        if ((picture.Width, picture.Height) != (width, height)) picture.Resize(width, height);
        var rows = picture.EditPixels();
        for (var y = 0; y < height; y++) m_Pixels.AsSpan(y * width, width).CopyTo(rows[((height - 1 - y) * width)..]);
    }

    public void Dispose() => m_Codec?.Dispose();

    private SKCodec? Open()
    {
        if (clip.File.Length == 0) return null;
        using var data = SKData.CreateCopy(clip.File);
        var codec = SKCodec.Create(data);
        if (codec is not { EncodedFormat: SKEncodedImageFormat.Webp, Info: { Width: <= LongestSide, Height: <= LongestSide } })
        {
            codec?.Dispose();
            return null;
        }

        (m_Frames, m_Pixels) = (codec.FrameInfo, new Rgba32[codec.Info.Width * codec.Info.Height]);
        return codec;
    }
}
