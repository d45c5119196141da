/*
 * Creates flows by reflection, and loaders for view templates. Register fills a type map that
 * TypeFor consults for coordinators and for views requested by type alone, so a substitute must be
 * registered before the request.
 */
using VantoCore.Resources;

namespace VantoStore;

/// <summary>The overlay's factory.</summary>
/// <param name="rootTransform">What every loaded view hangs under.</param>
public sealed class StoreFactory(Transform? rootTransform) : IStoreFactory
{
    private Dictionary<Type, Type> Dict { get; } = [];

    /// <summary>
    /// The throw comes before the store, so a refused type leaves an earlier entry in place;
    /// registering a base again replaces its entry.
    /// </summary>
    public void Register<TBase, TDerived>() where TDerived : TBase => Dict[typeof(TBase)] = typeof(TDerived).IsAbstract
        ? throw new ArgumentException("[VantoStore] StoreFactory : cannot register interface or abstract types as factory.")
        : typeof(TDerived);

    public T CreateCoordinator<T>(string? context = null) where T : Coordinator
    {
        var coordinator = Activator.CreateInstance(TypeFor<T>()) as T ?? throw new InvalidOperationException($"Cannot make a {typeof(T)}.");
        coordinator.Context = string.IsNullOrEmpty(context) ? "Unknown" : context;
        return coordinator;
    }

    public ViewLoader<T> CreateViewLoader<T>() where T : View =>
        CreateViewLoader<T>(StorePrefs.Instance.Views.GetViewTemplateForType(TypeFor<T>()));

    public ViewLoader<T> CreateViewLoader<T>(string? viewGuid) where T : View =>
        new(viewGuid is [_, ..] && ResourceMap.Contains(viewGuid) ? new() { Guid = viewGuid } : null, rootTransform);

    public ViewLoader<T> CreateViewLoader<T>(ResourceReference? template) where T : View => new(template, rootTransform);

    /// <summary>
    /// One lookup, not a chain: with A mapped to B and B to C, asking for A gives B.
    /// </summary>
    private Type TypeFor<T>() => Dict.GetValueOrDefault(typeof(T), typeof(T));
}
