using VantoCore.Resources;

namespace VantoStore;

/// <summary>Makes the flows of the overlay and the loaders of its views.</summary>
public interface IStoreFactory
{
    /// <summary>Lets a derived flow or view stand in wherever its base is asked for.</summary>
    /// <exception cref="ArgumentException">The derived type is abstract or an interface.</exception>
    void Register<TBase, TDerived>() where TDerived : TBase;

    /// <summary>Makes a flow; the context tells its analytics events where it was opened from.</summary>
    T CreateCoordinator<T>(string? context = null) where T : Coordinator;

    /// <summary>Makes a loader for the template that the view table gives the type.</summary>
    ViewLoader<T> CreateViewLoader<T>() where T : View;

    /// <summary>Makes a loader for the template of a guid.</summary>
    ViewLoader<T> CreateViewLoader<T>(string? viewGuid) where T : View;

    /// <summary>Makes a loader for a template.</summary>
    ViewLoader<T> CreateViewLoader<T>(ResourceReference? template) where T : View;
}
