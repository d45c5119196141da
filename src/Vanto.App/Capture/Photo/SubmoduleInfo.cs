namespace VantoPhoto;

/// <summary>Marks the photos' module.</summary>
public sealed class SubmoduleInfo : VantoCore.Submodules.SubmoduleInfo;
