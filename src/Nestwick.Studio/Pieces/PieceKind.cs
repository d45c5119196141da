using VantoPlayset.Pieces;

namespace Nestwick.Studio;

/// <summary>What the workshop knows of a kind: mostly one row of <c>content/pieces/kinds.md</c>, which explains the columns.</summary>
/// <param name="Class">The class that names the kind.</param>
/// <param name="Mass">Its mass; a block's is 1.</param>
/// <param name="Material">What the names of its sounds begin with, such as "Wood".</param>
public sealed record PieceKind(Type Class, float Mass, string Material)
{
    /// <summary>The name of its class and of its drawing.</summary>
    public string Name => Class.Name;

    /// <summary>What pieces, lists and mappings know it by.</summary>
    public string Key => PieceSKU.KeyOf(Class);

    /// <summary>Whether it is a character.</summary>
    public bool IsCast => Fits.Contains(Fit.Cast);

    /// <summary>Whether it can be eaten.</summary>
    public bool IsFood { get; init; }

    /// <summary>Whether characters sit down on it.</summary>
    public bool IsSeat { get; init; }

    /// <summary>Whether bins, the toilet and the pond may take it away.</summary>
    public bool IsTrashable { get; init; }

    /// <summary>The choosy places that take it; with <see cref="Fit.Thing"/>, hands do too.</summary>
    public IReadOnlyList<Fit> Fits { get; init; } = [Fit.Thing];

    /// <summary>The sounds that take turns when it is touched; none where it only sounds of its material.</summary>
    public IReadOnlyList<string> TouchSounds { get; init; } = [];

    /// <summary>A character's voice.</summary>
    public Voice Voice { get; init; } = new("Middle");

    /// <summary>How a character behaves.</summary>
    public Temperament Temperament { get; init; } = new();

    /// <summary>The limbs that a character holds in a way of its own, in degrees against the clock.</summary>
    public IReadOnlyDictionary<string, float> Pose { get; init; } = new Dictionary<string, float>();

    /// <summary>The names of what a character has or does that others do not.</summary>
    public IReadOnlyList<string> Specials { get; init; } = [];

    /// <summary>Its drawing, measured from the middle of the foot.</summary>
    public Drawing Drawing { get => field ?? DrawingDesk.Art.Get($"{(IsCast ? "cast" : "pieces")}/{Name}"); init; }

    /// <summary>How high it carries what is put on it, as its drawing says unless told otherwise; 0 if it carries nothing.</summary>
    public float Top { get => field > 0f ? field : Drawing.Length("top"); init; }

    /// <summary>How tall it is; as tall as its drawing, unless that lacks a part which comes later.</summary>
    public float Height { get => field > 0f ? field : Drawing.Bounds.YMax; init; }
}
