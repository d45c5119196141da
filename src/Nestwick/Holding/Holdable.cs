namespace Nestwick.Holding;

/// <summary>Marks a piece that a character may hold.</summary>
public sealed class Holdable : Component;
