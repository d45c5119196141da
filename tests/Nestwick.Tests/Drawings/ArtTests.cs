using System.Threading.Tasks;
using Nestwick.Studio;

namespace Tests.Drawings;

public sealed class ArtTests : DeskTest
{
    // No drawing wears it, so it shows in every crack.
    private static readonly Rgba32 s_Backdrop = new(255, 0, 255);

    // Everything at every zoom would take a minute; the spinner is there for its shapes that meet edge to edge.
    [RsvgTheory]
    [InlineData("", 1)]
    [InlineData("cast/", 2)]
    [InlineData("fixtures/", 2)]
    [InlineData("pieces/", 4)]
    [InlineData("ui/Spinner-", 4)]
    public async Task The_game_draws_the_art_as_another_renderer_does(string prefix, int zoom)
    {
        var faults = new List<string>();
        foreach (var batch in ContactSheet.LayOut(DrawingDesk.Art.All(prefix), side: 2048 / zoom).Chunk(4))
        {
            foreach (var (sheet, reference) in batch.Select(sheet => (sheet, Rsvg.Render(sheet.ToSvg(zoom), s_Backdrop))).ToList())
            {
                var board = sheet.ToObjects();
                var picture = PictureOf(sheet.SceneArea, zoom, s_Backdrop);
                board.DestroyNow();

                faults.AddRange(
                    from pixel in Rsvg.Strays(picture, await reference, slack: 48)
                    let place = new Vector2(pixel.X, picture.Height - pixel.Y) / zoom
                    group place by sheet.CellAt(place) into strays
                    where strays.Count() > AllowedStrays(strays.Key.Drawing, zoom)
                    select $"{strays.Key.Drawing}: {strays.Count()} pixels, the first at {strays.First() - strays.Key.Origin}");
            }
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Theory]
    [InlineData("pieces/", 220, 440)]
    [InlineData("cast/", 1000, 1400)]
    public void Triangles_stay_near_the_counts_of_the_style_page(string folder, int mean, int most)
    {
        var counts = DrawingDesk.Art.All(folder).Select(drawing => drawing.Mesh.Indices.Length / 3).ToList();

        Assert.InRange(counts.Average(), mean / 2, mean);
        Assert.InRange(counts.Max(), mean / 2, most);
    }

    // Where two edges run into a needle point, chords make it a little longer or shorter. The carrot's leaves are all such points.
    private static int AllowedStrays(Drawing drawing, int zoom) => (3 + 3 * zoom * zoom) * (drawing.Name == "Carrot" ? 4 : 1);
}
