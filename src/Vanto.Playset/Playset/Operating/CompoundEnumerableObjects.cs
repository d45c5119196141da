using VantoSignalFlow;

namespace VantoPlayset.Spots;

/// <summary>Offers what several providers offer, each thing once.</summary>
public sealed class CompoundEnumerableObjects : Component, IEnumerableObjectsProvider, IAuthoredHooks
{
    [Authored] internal List<Component?> m_ObjectProviders = [];

    private readonly HashSet<object> m_Objects = [];

    /// <summary>The providers; entries that are none, and the compound itself, are passed over.</summary>
    public List<Component?> ObjectProviders => m_ObjectProviders;

    /// <summary>The things, in a set that the next reading refills.</summary>
    public IEnumerable<object> Value
    {
        get
        {
            m_Objects.Clear();
            foreach (var entry in m_ObjectProviders)
            {
                if (entry != this && entry.As<IEnumerableObjectsProvider>() is { } provider) m_Objects.UnionWith(provider.Value);
            }

            return m_Objects;
        }
    }

    void IAuthoredHooks.BeforeSave() => SignalWiring.Validate<IEnumerableObjectsProvider>(m_ObjectProviders);
}
