using VantoKinlo.Identifiers;

namespace VantoKinlo.Content;

/// <summary>An asset that the catalog finds by its id.</summary>
public interface IKinloResource : IIdentifiable;

/// <summary>A small asset that stands for another one.</summary>
public interface IKinloResourceAlias : IKinloResource
{
    /// <summary>The guid of that other asset.</summary>
    string? ResourceGuid { get; }
}

/// <summary>Describes a part of a character.</summary>
public interface IPart : IIdentifiable
{
    /// <summary>The guid of the part's template.</summary>
    string? TemplateGuid { get; }
}

/// <summary>One of the places where <see cref="KinloAssetCatalog"/> looks.</summary>
public interface IKinloAssetCatalog
{
    /// <summary>The higher it is, the earlier the catalog is asked.</summary>
    int SearchPriority { get; }
}

/// <summary>A catalog of assets that have yet to be loaded.</summary>
public interface IKinloResourceCatalog : IKinloAssetCatalog
{
    /// <summary>Whether the id is known, and the guid to load for it.</summary>
    bool TryGetAssetGuid(string assetId, out string? assetGuid);
}

/// <summary>A catalog of things that are at hand.</summary>
public interface IKinloObjectCatalog : IKinloAssetCatalog
{
    /// <summary>Whether the id is known, and its object if that is of the wanted type.</summary>
    bool TryGetAsset<T>(string assetId, out T? asset) where T : class;
}
