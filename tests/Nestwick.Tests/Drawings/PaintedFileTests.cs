/*
 * Compares gradients and an embedded picture with what rsvg-convert makes of the same SVG. A case
 * name picks a body from the table, which is wrapped into a page, tessellated, and drawn as a
 * sprite, as a vector image and through a canvas. The three textures then go through the same
 * pixel comparison against one reference. The cases are skipped where rsvg-convert is not found.
 */
using System.IO;
using System.Threading.Tasks;
using VantoVectorGraphics;

namespace Tests.Drawings;

/// <summary>Gradients and pictures, which the desk's flat meshes cannot hold, on each of their ways to the screen.</summary>
public sealed class PaintedFileTests : GameTest
{
    /// <summary>
    /// The page is 100 units wide, so zoom 2 gives 200 pixels. The textures and the reference must
    /// agree in size, because the comparison asserts that before it looks at a pixel.
    /// </summary>
    private const int Zoom = 2, Side = 100 * Zoom;
    /// <summary>
    /// The fill refers to the id g, so an entry that uses the plate has to define a gradient of
    /// that id, as Gradient does.
    /// </summary>
    private const string Plate = "<rect x='10' y='25' width='80' height='50' fill='url(#g)'/>";
    private const string Sunset = "<stop stop-color='gold'/><stop offset='.4' stop-color='crimson'/><stop offset='1' stop-color='navy'/>";
    private const string Fade = "<stop stop-color='teal'/><stop offset='1' stop-color='teal' stop-opacity='.1'/>";

    private static readonly Dictionary<string, string> s_Files = new()
    {
        ["linear"] = Gradient("linear", "x1='.2' y1='.1' x2='70%' y2='.9'") + Plate,
        ["linear in user space"] =
            Gradient("linear", "gradientUnits='userSpaceOnUse' x1='10' x2='60' gradientTransform='rotate(30)'") + Plate,
        ["reflected"] = Gradient("linear", "x2='.4' spreadMethod='reflect' gradientTransform='skewX(20)'") + Plate,
        ["repeated"] = Gradient("linear", "x1='.25' x2='.5' spreadMethod='repeat'") + Plate,
        ["radial"] = Gradient("radial", "cx='.4' r='.6'") + Plate,
        ["radial with a focus"] = Gradient("radial", "fx='.7' fy='.25' spreadMethod='reflect'") + Plate,
        ["radial in user space"] =
            Gradient("radial", "gradientUnits='userSpaceOnUse' cx='20' cy='40' r='30' gradientTransform='scale(2 1) rotate(10)'") + Plate,
        ["see-through, among others"] = Gradient("radial", "") + $"<linearGradient id='f' x2='0' y2='1'>{Fade}</linearGradient>"
            + Plate + "<rect x='5' y='5' width='30' height='40' fill='lime'/><rect x='25' y='10' width='40' height='80' fill='url(#f)'/>",
        ["turned and clipped"] = Gradient("linear", "") + "<clipPath id='c'><rect x='40' width='40' height='60'/></clipPath>"
            + $"<g clip-path='url(#c)'><g transform='rotate(90 50 50)'>{Plate}</g></g>",
        ["a picture"] = "<image x='10' y='20' width='60' height='60' xlink:href='data:image/png;base64,"
            + Convert.ToBase64String(Swatch().ToPng()) + "'/>",
    };

    public static TheoryData<string> Files => [.. s_Files.Keys];

    [RsvgTheory]
    [MemberData(nameof(Files))]
    public async Task A_painted_file_looks_as_in_another_renderer(string name)
    {
        // The white ground gives sprite and picture the size of the page.
        var svg = Rsvg.Document($"<rect width='100' height='100' fill='white'/>{s_Files[name]}", new Vector2(100f), Zoom);
        // Runs on another thread while the sprite and the picture are built. The task is awaited
        // once for each way below, which yields the same finished texture again.
        var reference = Rsvg.Render(svg, Rgba32.White);
        var material = new Material(Shader.VectorGradient);
        var sprite = VectorUtils.BuildSprite(Tessellate(svg), 100f, VectorUtils.Alignment.SVGOrigin, default, 256, flipYAxis: true);
        VectorImageUtils.MakeVectorImageAsset(Tessellate(svg), 256, out var picture, out _);
        // The canvas picture is taken from the host's own screen, so the screen has to have the
        // reference's size before the step that draws it.
        Host.Resize(Side, Side);
        TestCanvas.Overlay().Child<SVGImage>(Side, Side).sprite = sprite;
        Host.Step();

        Dictionary<string, Texture?> ways = new()
        {
            ["sprite"] = VectorUtils.RenderSpriteToTexture2D(sprite, Side, Side, material, antiAliasing: 4),
            ["picture"] = VectorImageUtils.RenderVectorImageToTexture2D(picture, Side, Side, material, antiAliasing: 4),
            ["canvas"] = Host.TakePicture(),
        };

        // A slack of 6 allows a channel to lie 6/255 outside the range of the nearby reference
        // pixels, which is tight enough to notice a gradient that runs wrongly. The way is part of
        // the message because the three share one test case.
        foreach (var (way, texture) in ways)
            Assert.Empty(Rsvg.Strays(Assert.IsType<Texture>(texture), await reference, slack: 6).Select(pixel => $"{pixel} as {way}"));
    }

    private static string Gradient(string kind, string attributes) => $"<{kind}Gradient id='g' {attributes}>{Sunset}</{kind}Gradient>";

    /// <summary>
    /// Red grows by 8 per column and green by 8 per row, up to 232, so a flipped or turned picture
    /// differs. Alpha falls from 255 to 143 (255 - 899 / 8), so the white ground shows through and
    /// blending is tested too.
    /// </summary>
    private static Texture Swatch() =>
        new(30, 30, [.. Enumerable.Range(0, 900).Select(i => new Rgba32((byte)(i % 30 * 8), (byte)(i / 30 * 8), 90, (byte)(255 - i / 8)))]);

    private static List<VectorUtils.Geometry> Tessellate(string svg)
    {
        var info = SVGParser.ImportSVG(new StringReader(svg), ViewportOptions.OnlyApplyRootViewBox);
        return VectorUtils.TessellateScene(
            info.Scene,
            new() { StepDistance = float.MaxValue, MaxCordDeviation = 0.1f, MaxTanAngleDeviation = 0.1f, SamplingStepSize = 0.05f });
    }
}
