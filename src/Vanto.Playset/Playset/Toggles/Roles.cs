namespace VantoPlayset.Toggles;

/// <summary>Something that carries a router of toggles, such as a thing that a wand can change.</summary>
public interface IToggleRouterProvider
{
    /// <summary>The router.</summary>
    ToggleRouter? Value { get; }
}

/// <summary>The base of classes that only name a toggle.</summary>
public abstract class ToggleIdentifier;
