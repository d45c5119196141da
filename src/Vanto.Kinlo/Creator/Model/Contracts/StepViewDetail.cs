namespace VantoKinlo.Creator.Views;

/// <summary>How the hub presents a step's icon.</summary>
/// <param name="IsUpdated">The step offers something new, and its icon sparkles.</param>
/// <param name="IsIconHidden">The step offers nothing at all, and its icon is removed.</param>
public readonly record struct StepViewDetail(bool IsUpdated, bool IsIconHidden);
