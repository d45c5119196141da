/*
 * Turns the rows of an embedded Markdown page into kinds, once, when the list is first asked for.
 * Read pairs the cells of each row with the header above it, KindOf makes a character or a thing
 * of them, and ReadRow puts the page and line into what goes wrong there. Lookups by name then
 * search the finished list.
 */
using System.IO;

namespace Nestwick.Studio;

/// <summary>The table of kinds, <c>content/pieces/kinds.md</c>.</summary>
public static class PieceKinds
{
    private const string File = "content/pieces/kinds.md";

    /// <summary>
    /// Lazy keeps a failure too: after one bad row, every later use throws the same exception.
    /// </summary>
    private static readonly Lazy<PieceKind[]> s_All = new(() =>
    {
        // Without the resource the page is empty, and Get throws for any name.
        using var page = new StreamReader(typeof(PieceKinds).Assembly.GetManifestResourceStream(nameof(PieceKinds)) ?? Stream.Null);
        return [.. Read(page.ReadToEnd())];
    });

    /// <summary>All kinds, in the order of the page.</summary>
    public static IReadOnlyList<PieceKind> All => s_All.Value;

    /// <summary>The kind of a name, such as "Apple" or "Teb".</summary>
    public static PieceKind Get(string name) =>
        All.FirstOrDefault(kind => kind.Name == name) ?? throw new ContentException($"{File} has no kind \"{name}\".");

    private static IEnumerable<PieceKind> Read(string page)
    {
        string[] columns = [];
        foreach (var (index, line) in page.Split('\n', StringSplitOptions.TrimEntries).Index())
        {
            // The space matters: a divider written |---| is skipped, but | --- | would be read as
            // a kind.
            if (!line.StartsWith("| ", StringComparison.Ordinal)) continue;

            var cells = line[1..^1].Split('|', StringSplitOptions.TrimEntries);
            // Each header replaces the columns, so tables of different shapes can follow one
            // another.
            if (cells[0] == "kind") columns = cells;
            else yield return ReadRow(columns.Zip(cells).ToDictionary(), index + 1);
        }
    }

    private static PieceKind ReadRow(Dictionary<string, string> row, int line)
    {
        try
        {
            return KindOf(row);
        }
        catch (Exception error) when (error is FormatException or ArgumentException or KeyNotFoundException)
        {
            throw new ContentException($"{File}({line}): {error.Message}");
        }
    }

    private static PieceKind KindOf(Dictionary<string, string> row)
    {
        var type = typeof(Apple).Assembly.GetType($"Nestwick.{row["kind"]}") ?? throw new FormatException("no class has this name");
        var kind = new PieceKind(type, Number(row["mass"]), row["material"]);
        // The column decides, even where its cell is empty.
        if (row.TryGetValue("voice", out var throat))
        {
            // Pose alternates limb and degrees. An odd word out is its own turn[^1], so Number
            // rejects it with a FormatException, which ReadRow reports.
            return kind with
            {
                Fits = [Fit.Cast],
                Voice = new(throat, Number(row["pitch"])),
                Temperament = new(Number(row["view"]), Number(row["attention"]), Number(row["blink"]), Number(row["reacts"]),
                    Number(row["breaths"]), row["face"] == "happy"),
                Pose = Words("pose").Chunk(2).ToDictionary(turn => turn[0], turn => Number(turn[^1])),
                Specials = Words("special"),
            };
        }

        var traits = Words("is");
        // Remove has to run before Fits: "food hat" sets IsFood and leaves only "hat" for
        // Enum.Parse, which throws on words that are no Fit.
        return kind with
        {
            IsFood = traits.Remove("food"),
            IsSeat = traits.Remove("seat"),
            IsTrashable = true,
            Fits = [Fit.Thing, .. traits.Select(trait => Enum.Parse<Fit>(trait, ignoreCase: true))],
            TouchSounds = Words("when touched"),
        };

        List<string> Words(string column) => [.. row.GetValueOrDefault(column, "").Split(' ', StringSplitOptions.RemoveEmptyEntries)];

        static float Number(string text) => float.Parse(text, System.Globalization.CultureInfo.InvariantCulture);
    }
}
