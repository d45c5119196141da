using System.Diagnostics;
using System.IO;
using System.Threading.Tasks;

namespace Tests.Drawings;

/// <summary>The second opinion on how a drawing looks: the program rsvg-convert, where it is installed.</summary>
internal static class Rsvg
{
    public static string? Program { get; } = (Environment.GetEnvironmentVariable("PATH") ?? "").Split(Path.PathSeparator)
        .Select(folder => Path.Combine(folder, OperatingSystem.IsWindows() ? "rsvg-convert.exe" : "rsvg-convert"))
        .FirstOrDefault(File.Exists);

    public static string Document(string body, Vector2 size, int zoom) =>
        "<svg xmlns='http://www.w3.org/2000/svg' xmlns:xlink='http://www.w3.org/1999/xlink' "
        + $"width='{size.X * zoom}' height='{size.Y * zoom}' viewBox='0 0 {size.X} {size.Y}'>{body}</svg>";

    public static Task<Texture> Render(string svg, Rgba32 background) => Task.Run(() =>
    {
        var start = new ProcessStartInfo(Program ?? "", ["--background-color", $"#{background.ToHex()}"])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
        };
        using var process = Process.Start(start) ?? throw new InvalidOperationException("rsvg-convert did not start.");
        process.StandardInput.Write(svg);
        process.StandardInput.Close();
        var png = new MemoryStream();
        process.StandardOutput.BaseStream.CopyTo(png);
        return PictureFiles.Decode(png.ToArray()) ?? throw new InvalidOperationException("rsvg-convert gave no picture.");
    });

    /// <summary>
    /// The pixels whose colour no mix of the reference's nine around that place explains. Two renderers smooth edges differently, but
    /// a crack, a spike, or a shape that is stray, missing or a pixel off is found.
    /// </summary>
    public static IEnumerable<Vector2> Strays(Texture picture, Texture reference, int slack)
    {
        Assert.Equal((reference.Width, reference.Height), (picture.Width, picture.Height));
        return Enumerable.Range(1, picture.Height - 2).AsParallel().AsOrdered().SelectMany(y => StraysInRow(picture, reference, y, slack));
    }

    private static List<Vector2> StraysInRow(Texture picture, Texture reference, int y, int slack)
    {
        var (strays, width) = (new List<Vector2>(), picture.Width);
        ReadOnlySpan<Rgba32> ours = picture.Pixels, theirs = reference.Pixels;
        for (var x = 1; x < width - 1; x++)
        {
            var at = y * width + x;
            if (ours[at] == theirs[at]) continue;

            var (low, high, color) = (Vector4.One, Vector4.Zero, ((Rgba)ours[at]).ToVector());
            for (var i = 0; i < 9; i++)
            {
                var near = ((Rgba)theirs[at + (i / 3 - 1) * width + i % 3 - 1]).ToVector();
                (low, high) = (Vector4.Min(low, near), Vector4.Max(high, near));
            }

            if (Vector4.GreaterThanAny(Vector4.Max(low - color, color - high), new Vector4(slack / 255f))) strays.Add(new Vector2(x, y));
        }

        return strays;
    }
}

/// <summary>A theory that is skipped where there is nothing to compare with.</summary>
public sealed class RsvgTheoryAttribute : TheoryAttribute
{
    public RsvgTheoryAttribute() => Skip = Rsvg.Program is null ? "rsvg-convert is not installed (Debian: librsvg2-bin)." : null;
}
