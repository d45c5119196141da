using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>Turns textures into the bytes of upright PNG and JPEG files and back, on any thread.</summary>
public static class PictureFiles
{
    // A few bytes of a hostile file can claim a picture of a gigabyte.
    private const long MaxPixels = 64 << 20;

    /// <summary>The texture as a PNG file, with its alpha.</summary>
    public static byte[] ToPng(this Texture texture) => Encode(texture, SKEncodedImageFormat.Png, 100);

    /// <summary>The texture as a JPEG file, of a quality from 1 to 100.</summary>
    public static byte[] ToJpeg(this Texture texture, int quality = 75) =>
        Encode(texture, SKEncodedImageFormat.Jpeg, Maths.Clamp(quality, 1, 100));

    /// <summary>Reads a PNG or JPEG file; none if it is something else, damaged or absurdly large.</summary>
    public static unsafe Texture? Decode(ReadOnlySpan<byte> file)
    {
        using var codec = Open(file);
        if (codec is not { EncodedFormat: SKEncodedImageFormat.Png or SKEncodedImageFormat.Jpeg }) return null;
        var (width, height) = (codec.Info.Width, codec.Info.Height);
        if (width > Texture.MaxSize || height > Texture.MaxSize || (long)width * height > MaxPixels) return null;

        var texture = new Texture(width, height);
        fixed (Rgba32* pixels = texture.EditPixels())
        {
            if (codec.GetPixels(Layout(texture), (nint)pixels) != SKCodecResult.Success) return null;
        }

        FlipRows(texture.EditPixels(), width);
        return texture;
    }

    /// <summary>How many pixels a file claims to hold, without reading them; 0 if it is no picture.</summary>
    public static long CountPixels(ReadOnlySpan<byte> file)
    {
        using var codec = Open(file);
        return codec is null ? 0 : (long)codec.Info.Width * codec.Info.Height;
    }

    private static SKCodec? Open(ReadOnlySpan<byte> file)
    {
        if (file.IsEmpty) return null;

        // The codec takes a hold of its own on the bytes.
        using var data = SKData.CreateCopy(file);
        return SKCodec.Create(data);
    }

    private static unsafe byte[] Encode(Texture texture, SKEncodedImageFormat format, int quality)
    {
        if (texture.Pixels.IsEmpty || texture.Pixels.Length != texture.Width * texture.Height)
            throw new ArgumentException($"{texture} has no pixels to save; a render target has to be read back first.", nameof(texture));

        var rows = texture.Pixels.ToArray();
        FlipRows(rows, texture.Width);
        if (texture.IsPremultiplied) Alpha.DivideOut(rows);
        fixed (byte* pixels = MemoryMarshal.AsBytes(rows.AsSpan()))
        {
            using var picture = new SKPixmap(Layout(texture), (nint)pixels);
            using var file = picture.Encode(format, quality)
                ?? throw new InvalidOperationException($"{texture} cannot be saved as {format}.");
            return file.ToArray();
        }
    }

    private static SKImageInfo Layout(Texture texture) => new(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);

    private static void FlipRows(Span<Rgba32> pixels, int width)
    {
        pixels.Reverse();
        for (var start = 0; start < pixels.Length; start += width) pixels.Slice(start, width).Reverse();
    }
}
