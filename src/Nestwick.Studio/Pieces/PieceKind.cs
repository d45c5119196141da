using VantoPlayset.Pieces;

namespace Nestwick.Studio;

/// <summary>One row of <c>content/pieces/kinds.md</c>, which also explains the columns.</summary>
public sealed class PieceKind
{
    internal PieceKind(IReadOnlyDictionary<string, string> row)
    {
        Name = row["kind"];
        Key = PieceSKU.KeyOf(typeof(Apple).Assembly.GetType($"Nestwick.{Name}") ?? throw new FormatException("no class has this name"));
        (Mass, Material) = (Number(row["mass"]), row["material"]);

        var traits = Words("is");
        (IsFood, IsSeat) = (traits.Remove("food"), traits.Remove("seat"));
        IsCast = row.TryGetValue("voice", out var voice);
        Fits = [IsCast ? Fit.Cast : Fit.Thing, .. traits.Select(trait => Enum.Parse<Fit>(trait, ignoreCase: true))];
        TouchSounds = IsCast ? [$"{voice}Giggle", $"{voice}Hello", $"{voice}Happy"] : Words("when touched");
        Pitch = Number(row.GetValueOrDefault("pitch", "0"));
        Face = row.GetValueOrDefault("face", "");
        Pose = Words("pose").Chunk(2).ToDictionary(turn => turn[0], turn => Number(turn[^1]));

        List<string> Words(string column) => [.. row.GetValueOrDefault(column, "").Split(' ', StringSplitOptions.RemoveEmptyEntries)];

        static float Number(string text) => float.Parse(text, System.Globalization.CultureInfo.InvariantCulture);
    }

    /// <summary>The name of its class and of its drawing.</summary>
    public string Name { get; }

    /// <summary>What pieces, lists and mappings know it by.</summary>
    public string Key { get; }

    /// <summary>Its mass; a block's is 1.</summary>
    public float Mass { get; }

    /// <summary>What the names of its sounds begin with, such as "Wood".</summary>
    public string Material { get; }

    /// <summary>Whether it is a character.</summary>
    public bool IsCast { get; }

    /// <summary>Whether it can be eaten.</summary>
    public bool IsFood { get; }

    /// <summary>Whether characters sit down on it.</summary>
    public bool IsSeat { get; }

    /// <summary>The choosy places that take it.</summary>
    public IReadOnlyList<Fit> Fits { get; }

    /// <summary>The sounds that take turns when it is touched; none where it only sounds of its material.</summary>
    public IReadOnlyList<string> TouchSounds { get; }

    /// <summary>By how many half-tones those are raised.</summary>
    public float Pitch { get; }

    /// <summary>The face that a character makes when left alone.</summary>
    public string Face { get; }

    /// <summary>The limbs that a character holds out, in degrees against the clock.</summary>
    public IReadOnlyDictionary<string, float> Pose { get; }

    /// <summary>Its drawing, measured from the middle of the foot.</summary>
    public Drawing Drawing => DrawingDesk.Art.Get($"{(IsCast ? "cast" : "pieces")}/{Name}");
}
