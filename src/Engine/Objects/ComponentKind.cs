/*
 * Caches, per component type, which callbacks it overrides and which companions it needs. Of hands
 * out the shared instance, built on first request, and Make creates components that point back to
 * it through Kind. Destruction asks Has before it raises a callback.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>What is found out once about each component type.</summary>
internal sealed class ComponentKind
{
    private static readonly ConcurrentDictionary<Type, ComponentKind> s_Kinds = new();

    /// <summary>
    /// Keyed by method name, so OnFrame finds Callbacks.Frame; an unknown name yields None, which
    /// adds no bit.
    /// </summary>
    private static readonly Dictionary<string, Callbacks> s_CallbacksByMethod =
        Enum.GetValues<Callbacks>().ToDictionary(callback => $"On{callback}");

    private readonly Callbacks m_Overridden;

    private ComponentKind(Type type)
    {
        if (type.IsAbstract || !type.IsSubclassOf(typeof(Component)))
            throw new ArgumentException($"{type} is not a component that can be added to an object.", nameof(type));

        Type = type;
        for (var level = type; level != typeof(Component); level = level.BaseType!)
        {
            // Walking level by level counts overrides inherited from base classes; stopping before
            // Component leaves out its own empty virtuals.
            foreach (var method in level.GetMethods(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                if (method.IsVirtual) m_Overridden |= s_CallbacksByMethod.GetValueOrDefault(method.Name);
            }
        }
    }

    public Type Type { get; }

    public AuthoredLayout Layout => field ??= AuthoredLayout.Of(Type);

    public Type[] Companions => field ??= [.. Type.GetCustomAttributes<RequiresAttribute>().SelectMany(requires => requires.Companions)];

    public static ComponentKind Of(Type type) => s_Kinds.GetOrAdd(type, static type => new(type));

    /// <summary>Whether the type overrides any of these callbacks.</summary>
    public bool Has(Callbacks callbacks) => (m_Overridden & callbacks) != 0;

    /// <summary>Makes a component that stands on no object yet.</summary>
    public Component Make()
    {
        // The parameterless constructor may be non-public; Kind is still unset while it runs.
        var component = (Component)Activator.CreateInstance(Type, nonPublic: true)!;
        component.Kind = this;
        return component;
    }
}
