namespace VantoStore;

/// <summary>Marks the overlay's module.</summary>
public sealed class SubmoduleInfo : VantoCore.Submodules.SubmoduleInfo;
