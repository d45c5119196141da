namespace Nestwick;

/// <summary>Says what fits where: a socket that bears a mark takes only pieces that bear the same.</summary>
public abstract class FitMark : Component;

/// <summary>Marks a place that takes only what is <see cref="Holding.Holdable"/>, and so no character.</summary>
public sealed class ThingMark : FitMark;

/// <summary>Marks a character.</summary>
public sealed class CastMark : FitMark;

/// <summary>Marks a hat.</summary>
public sealed class HatMark : FitMark;

/// <summary>Marks what can hang on a coat hook.</summary>
public sealed class HookMark : FitMark;

/// <summary>Marks a picture.</summary>
public sealed class CanvasMark : FitMark;

/// <summary>Marks what may lie in a fruit basket or grow on a tree.</summary>
public sealed class FruitMark : FitMark;

/// <summary>Marks a cup, empty or full.</summary>
public sealed class CupMark : FitMark;

/// <summary>Marks what can be planted.</summary>
public sealed class PlantMark : FitMark;

/// <summary>Marks what sprays when it sits on its stand.</summary>
public sealed class SprinklerMark : FitMark;

/// <summary>A character's hand, which has a shorter reach than other places.</summary>
public sealed class HandMark : Component;

/// <summary>The top of a thing, which is too narrow for wheels.</summary>
public sealed class ThingTopMark : Component;

/// <summary>Marks a wheelchair.</summary>
public sealed class WheelchairMark : Component;
