using System.Reflection;

namespace VantoStore;

/// <summary>Finds the game's types by their markers. It loads every type, so it is for authoring and not for the running game.</summary>
public static class ReflectionHelpers
{
    private const BindingFlags OfInstances = BindingFlags.Public | BindingFlags.Instance;

    private static IEnumerable<Type> AllTypes => GameTypes.Assemblies.SelectMany(assembly => assembly.GetTypes());

    /// <summary>The types that carry a marker themselves.</summary>
    public static List<Type> GetTypesWithAttribute<T>() where T : Attribute =>
        [.. AllTypes.Where(type => type.IsDefined(typeof(T), inherit: false))];

    /// <summary>The types with a public instance property that carries a marker.</summary>
    public static List<Type> GetTypesWithPropertyAttribute<T>() where T : Attribute =>
        [.. AllTypes.Where(type => type.GetProperties(OfInstances).Any(member => member.IsDefined(typeof(T))))];
}
