/*
 * Writes small textures as PNG or JPEG and decodes them again, to pin row order, loss and the
 * answer to truncated data. A Texture lists its rows from the bottom up, a PNG from the top down.
 */
using System.IO;
using System.IO.Compression;

namespace Engine.Tests;

public sealed class PictureFilesTests
{
    private static readonly Rgba32 s_Top = new(10, 20, 30, 40), s_Bottom = new(200, 150, 100);

    [Fact]
    public void A_png_begins_with_the_top_row_and_reads_back_the_same()
    {
        var png = new Texture(1, 2, [s_Bottom, s_Top]).ToPng();

        // Whatever filter a row has, the very first pixel has no neighbour to differ from.
        using var rows = new ZLibStream(new MemoryStream(png[(png.AsSpan().IndexOf("IDAT"u8) + 4)..]), CompressionMode.Decompress);
        // One filter byte, then the four channels of the first pixel.
        var start = new byte[5];
        rows.ReadExactly(start);
        Assert.Equal([10, 20, 30, 40], start[1..]);
        Assert.Equal([s_Bottom, s_Top], Assert.IsType<Texture>(PictureFiles.Decode(png)).Pixels.ToArray());
    }

    [Fact]
    public void A_jpeg_reads_back_nearly_the_same()
    {
        var read = PictureFiles.Decode(new Texture(1, 1, [s_Bottom]).ToJpeg(95));

        Assert.NotNull(read);
        // The distance is taken over four channels from 0 to 1, so 0.02 is about 5 steps of 255.
        Assert.InRange(Vector4.Distance(((Rgba)s_Bottom).ToVector(), ((Rgba)read[0, 0]).ToVector()), 0f, 0.02f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(12)]
    [InlineData(70)]
    public void A_file_that_was_cut_short_gives_no_picture(int length)
    {
        // Varied pixels compress badly, which keeps the file longer than 70 bytes; AsSpan would
        // throw on a shorter one.
        var noise = Enumerable.Range(0, 256).Select(i => new Rgba32((byte)(i * i), (byte)(i * 7), (byte)(i * i * i))).ToArray();

        Assert.Null(PictureFiles.Decode(new Texture(16, 16, noise).ToPng().AsSpan(0, length)));
    }
}
