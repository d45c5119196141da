namespace VantoLocalization;

/// <summary>Loads an asset in the player's language.</summary>
/// <typeparam name="T">The type of the assets.</typeparam>
public abstract class LocalizedResourceReference<T> : LocalizedResourceReferenceBase where T : Node
{
    public override Type GetResourceType() => typeof(T);

    /// <summary>Loads the asset of the first language that has one, inside the call.</summary>
    public LocalizedResourceReferenceLoaderRequest<T> Load(LanguageChoice languages = default) =>
        new(GetResourceReference(languages), async: false);

    /// <summary>Loads the asset of exactly one identifier, inside the call.</summary>
    public LocalizedResourceReferenceLoaderRequest<T> Load(string? identifier) => new(GetResourceReference(identifier), async: false);

    /// <summary>Begins to load the asset of the first language that has one.</summary>
    public LocalizedResourceReferenceLoaderRequest<T> LoadAsync(LanguageChoice languages = default) =>
        new(GetResourceReference(languages), async: true);

    /// <summary>Begins to load the asset of exactly one identifier.</summary>
    public LocalizedResourceReferenceLoaderRequest<T> LoadAsync(string? identifier) => new(GetResourceReference(identifier), async: true);
}
