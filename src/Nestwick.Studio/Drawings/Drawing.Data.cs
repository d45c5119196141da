using VantoVectorGraphics;

namespace Nestwick.Studio;

// The "data-" attributes, asked for without that prefix. One that this group lacks is taken from the groups inside it.
public sealed partial class Drawing
{
    /// <summary>Whether this group or one inside it has a "data-" attribute.</summary>
    public bool Has(string key) => Holders(key).Count > 0;

    /// <summary>A value as it is written, such as "at".</summary>
    public string Text(string key) => Read(Holder(key), key, text => text);

    /// <summary>A list of names, such as "hides"; empty when there is none.</summary>
    public IReadOnlyList<string> Words(string key) => [.. Entries(key, (_, words) => words).SelectMany(words => words)];

    /// <summary>A number without unit, such as "segments".</summary>
    public float Number(string key) => Read(Holder(key), key, SVGAttribParser.ParseFloat);

    /// <summary>A width or height, such as "foot" or "top".</summary>
    public float Length(string key) => Number(key) * m_Shelf.Groups[Holder(key)].ToScene.GetColumn(0).Length();

    /// <summary>The y of a level line, such as a character's "seat".</summary>
    public float Level(string key) => ToScene(Holder(key), new Vector2(0f, Number(key))).Y - Origin.Y;

    /// <summary>A point, such as "hat"; a name before its two numbers is passed over.</summary>
    public Vector2 Point(string key) => ReadPoint(Holder(key), key) - Origin;

    /// <summary>One of the <see cref="Places"/> by its name, such as the "socket" called "inside".</summary>
    public Vector2 Point(string key, string name) => Places(key).FirstOrDefault(place => place.Name == name) is { Name: not null } found
        ? found.Position
        : throw m_Shelf.Complaint(m_Group, $"{this} has no \"{name}\" in its data-{key}.");

    /// <summary>A list of named points, such as "socket" or a fixture's "seat"; a name may repeat or be empty.</summary>
    public IReadOnlyList<(string Name, Vector2 Position)> Places(string key) =>
        Entries(key, (group, words) => (words.Length > 2 ? words[0] : "", ToPoint(group, words) - Origin));

    /// <summary>The level stretches that things can stand on.</summary>
    public IReadOnlyList<(float Left, float Right, float Y)> Surfaces() => Entries("surfaces", (group, words) =>
    {
        if (words is not [var left, var right, var y]) throw new FormatException("a surface is \"left right y\"");
        var (from, to) = (ToPoint(group, [left, y]) - Origin, ToPoint(group, [right, y]) - Origin);
        return (from.X, to.X, from.Y);
    });

    /// <summary>The curves of path data, such as the "path" down a slide.</summary>
    public IReadOnlyList<BezierSegment> Curves(string key)
    {
        var group = Holder(key);
        var placement = Matrix2D.Translate(-Origin) * m_Shelf.Groups[group].ToScene;
        return [.. Read(group, key, SVGAttribParser.ParsePath)
            .SelectMany(contour => VectorUtils.SegmentsInPath(contour.Segments, contour.Closed))
            .Select(curve => VectorUtils.TransformSegment(curve, placement))];
    }

    private static string[] WordsOf(string text) => text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    private bool Holds(int group, string key) => m_Shelf.Groups[group].Data.ContainsKey(key);

    private List<int> Holders(string key) => Holds(m_Group, key) ? [m_Group] : [.. Kept.Where(group => Holds(group, key))];

    private int Holder(string key) => Holders(key) switch
    {
        [var only] => only,
        [] => throw m_Shelf.Complaint(m_Group, $"{this} has no data-{key}."),
        var many => throw m_Shelf.Complaint(
            m_Group, $"{this} has data-{key} more than once: ask {string.Join(" or ", many.Select(group => m_Shelf.Groups[group].Name))}."),
    };

    private List<T> Entries<T>(string key, Func<int, string[], T> parse) =>
    [
        .. Holders(key).SelectMany(group =>
            Read(group, key, text => text.Split(';').Select(WordsOf).Where(Enumerable.Any).Select(words => parse(group, words)).ToList())),
    ];

    private Vector2 ReadPoint(int group, string key) => Read(group, key, text => ToPoint(group, WordsOf(text)));

    private Vector2 ToPoint(int group, string[] words) => words is [.. { Length: <= 1 }, var x, var y]
        ? ToScene(group, new Vector2(SVGAttribParser.ParseFloat(x), SVGAttribParser.ParseFloat(y)))
        : throw new FormatException("a point is \"x y\" or \"name x y\"");

    private Vector2 ToScene(int group, Vector2 point) => m_Shelf.Groups[group].ToScene.MultiplyPoint(point);

    private T Read<T>(int group, string key, Func<string, T> parse)
    {
        var text = m_Shelf.Groups[group].Data[key];
        try
        {
            return parse(text);
        }
        catch (FormatException error)
        {
            throw m_Shelf.Complaint(group, $"Cannot read data-{key}=\"{text}\": {error.Message}", error);
        }
    }
}
