using VantoKinlo.Utils;

namespace VantoKinlo.Rigs;

internal static class KinloPropertyUtil
{
    /// <summary>A routine that has each property take its value, one after the other.</summary>
    public static IEnumerator ApplyInTurn(IEnumerable<IKinloProperty> properties, IReadOnlyDictionary<string, string?>? values)
    {
        foreach (var property in properties)
        {
            if (property.IsAlive()) yield return new Completion<IKinloProperty>(done => property.ApplyProperties(values, done));
        }
    }
}
