using SkiaSharp;

namespace Engine;

/// <summary>A film without sound: the bytes of an animated WebP file.</summary>
public sealed class VideoClip : Asset
{
    [Authored] private byte[] m_File = [];

    /// <summary>Makes an empty clip, which cannot be played.</summary>
    public VideoClip() { }

    /// <summary>Makes a clip of a file, which is not looked at until it is played.</summary>
    public VideoClip(byte[] file) => m_File = file;

    internal byte[] File => m_File;

    /// <summary>Makes a clip of some pictures of one size, without loss. That takes seconds for large ones.</summary>
    public static VideoClip Of(IEnumerable<Texture> pictures, float secondsEach)
    {
        var bitmaps = pictures.Select(picture => SKBitmap.Decode(picture.ToPng())).ToList();
        SKWebpEncoderFrame[] frames = [.. bitmaps.Select(bitmap => new SKWebpEncoderFrame(bitmap, TimeSpan.FromSeconds(secondsEach)))];
        using var file = SKWebpEncoder.EncodeAnimated(frames, new(SKWebpEncoderCompression.Lossless, 50f));
        bitmaps.ForEach(bitmap => bitmap.Dispose());
        return new(file?.ToArray() ?? throw new ArgumentException("These pictures make no film.", nameof(pictures)));
    }
}
