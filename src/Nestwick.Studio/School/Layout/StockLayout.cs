using System.IO.Enumeration;

namespace Nestwick.Studio;

/// <summary>How many there are of each kind, and where they may go. In a name, "*" stands for any letters.</summary>
/// <param name="Ones">The things of which there is only one, like the cast. Of the rest there are two.</param>
/// <param name="Threes">The things of which there are three, like food; this holds over <paramref name="Ones"/>.</param>
/// <param name="Kept">The things that cannot be thrown away, flushed or sunk, like the cast.</param>
/// <param name="Toys">What the toy bin swallows.</param>
internal sealed record StockLayout(string[] Ones, string[] Threes, string[] Kept, string[] Toys)
{
    /// <summary>How many pieces of a kind the school has.</summary>
    public int CountOf(PieceKind kind) => kind.IsFood || Names(Threes, kind.Name) ? 3 : kind.IsCast || Names(Ones, kind.Name) ? 1 : 2;

    /// <summary>Whether a thing cannot be thrown away.</summary>
    public bool IsKept(string kind) => Names(Kept, kind);

    /// <summary>Whether the toy bin swallows a kind.</summary>
    public bool IsToy(string kind) => Names(Toys, kind);

    private static bool Names(string[] patterns, string kind) =>
        patterns.Any(pattern => FileSystemName.MatchesSimpleExpression(pattern, kind, ignoreCase: false));
}
