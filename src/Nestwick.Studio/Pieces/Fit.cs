namespace Nestwick.Studio;

/// <summary>What a place takes. Each but the first stands for a <see cref="FitMark"/>, and is told there.</summary>
public enum Fit
{
    /// <summary>Every piece.</summary>
    Any,

    /// <inheritdoc cref="ThingMark"/>
    Thing,

    /// <inheritdoc cref="CastMark"/>
    Cast,

    /// <inheritdoc cref="HatMark"/>
    Hat,

    /// <inheritdoc cref="HookMark"/>
    Hook,

    /// <inheritdoc cref="CanvasMark"/>
    Canvas,

    /// <inheritdoc cref="FruitMark"/>
    Fruit,

    /// <inheritdoc cref="CupMark"/>
    Cup,

    /// <inheritdoc cref="PlantMark"/>
    Plant,

    /// <inheritdoc cref="SprinklerMark"/>
    Sprinkler,
}
