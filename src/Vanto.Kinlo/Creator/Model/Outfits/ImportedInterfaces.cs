using VantoKinlo.Identifiers;

namespace VantoKinlo.Creator.Outfits;

/// <summary>Stands for whichever collection is registered under its id.</summary>
public interface IImportedOutfitCollection : IOutfitCollection, IIdentifiable;

/// <summary>Stands for whichever set is registered under its id.</summary>
public interface IImportedColoredPartOutfitCollectionSet : IColoredPartOutfitCollectionSet, IIdentifiable;
