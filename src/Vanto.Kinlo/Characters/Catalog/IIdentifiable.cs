namespace VantoKinlo.Identifiers;

/// <summary>Something that records name by an id.</summary>
public interface IIdentifiable
{
    /// <summary>The id, which is fixed for ever once a child has saved a character with it.</summary>
    string? Identifier { get; }
}
