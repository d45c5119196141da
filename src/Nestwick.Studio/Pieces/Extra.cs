namespace Nestwick.Studio;

/// <summary>Something that only some kinds have. Each is a class in <c>Pieces/Extras</c>, and nothing else lists them.</summary>
internal abstract class Extra
{
    /// <summary>One of each, in the order of their names.</summary>
    public static IReadOnlyList<Extra> All { get; } =
    [
        .. typeof(Extra).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Extra)) && !type.IsAbstract)
            .OrderBy(type => type.Name, StringComparer.Ordinal).Select(Activator.CreateInstance).OfType<Extra>(),
    ];

    /// <summary>Whether a kind has it.</summary>
    public abstract bool IsFor(PieceKind kind);

    /// <summary>Adds it to a template that is otherwise complete. The foot has to stay the first child.</summary>
    public abstract void AddTo(PieceTemplate piece);
}
