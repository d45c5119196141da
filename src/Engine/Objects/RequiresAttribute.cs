namespace Engine;

/// <summary>Names components that have to stand on the same object; adding the marked one adds those that are missing first.</summary>
/// <param name="companions">The component types.</param>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class RequiresAttribute(params Type[] companions) : Attribute
{
    /// <summary>The component types.</summary>
    public IReadOnlyList<Type> Companions => companions;
}
