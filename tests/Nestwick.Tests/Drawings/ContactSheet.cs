using System.IO;
using System.Xml.Linq;
using Nestwick.Studio;

namespace Tests.Drawings;

/// <summary>Some of the game's drawings side by side, both as objects and as one SVG text. Places are in drawing units, y down.</summary>
internal sealed class ContactSheet(List<ContactSheet.Cell> cells)
{
    private const float Gap = 4f;

    private static readonly Vector2 s_ToScene = new Vector2(1f, -1f) / DrawingDesk.UnitsPerSceneUnit;

    /// <summary>The part of the scene that the objects cover.</summary>
    public Rect SceneArea => Rect.Around(Size * s_ToScene / 2f, Vector2.Abs(Size * s_ToScene));

    private Vector2 Size => cells.Select(cell => cell.Area.Max).Aggregate(Vector2.Max);

    /// <summary>Fills sheets of about a size in rows, the tallest drawings first.</summary>
    public static IEnumerable<ContactSheet> LayOut(IEnumerable<Drawing> drawings, int side)
    {
        var (cells, next, rowEnd) = (new List<Cell>(), Vector2.Zero, 0f);
        foreach (var drawing in drawings.Select(drawing => drawing.About(Vector2.Zero)).OrderByDescending(drawing => drawing.Bounds.Height))
        {
            var corner = Vector2.Round(new Vector2(drawing.Bounds.X, drawing.Bounds.YMax) / s_ToScene) - new Vector2(Gap);
            var size = Vector2.Round(drawing.Bounds.Size * DrawingDesk.UnitsPerSceneUnit) + new Vector2(2f * Gap);
            if (next.X + size.X > side) next = new Vector2(0f, rowEnd);
            if (next.Y + size.Y > side && cells.Count > 0)
            {
                yield return new ContactSheet(cells);
                (cells, next, rowEnd) = ([], Vector2.Zero, 0f);
            }

            cells.Add(new Cell(drawing, new Rect(next, size), next - corner));
            (next.X, rowEnd) = (next.X + size.X, MathF.Max(rowEnd, next.Y + size.Y));
        }

        yield return new ContactSheet(cells);
    }

    public Cell CellAt(Vector2 place) =>
        cells.OrderBy(cell => Vector2.Distance(place, Vector2.Clamp(place, cell.Area.Min, cell.Area.Max))).First();

    public SceneObject ToObjects()
    {
        var board = new SceneObject("Sheet");
        foreach (var cell in cells) cell.Drawing.AddTo(board.Transform).Transform.XY = cell.Origin * s_ToScene;
        return board;
    }

    public string ToSvg(int zoom)
    {
        var groups = cells.Select(cell => FormattableString.Invariant(
            $"<g transform='translate({cell.Origin.X} {cell.Origin.Y})'>{string.Concat(Load(cell.Drawing).Elements())}</g>"));
        return Rsvg.Document(string.Concat(groups), Size, zoom);

        static XElement Load(Drawing drawing) => XElement.Load(Path.Combine(BuildNotes.Get("ArtFolder"), $"{drawing}.svg"));
    }

    internal sealed record Cell(Drawing Drawing, Rect Area, Vector2 Origin);
}
