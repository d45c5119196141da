namespace VantoStore;

/// <summary>Marks a view type that the view table lists.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ReferenceableViewAttribute(bool isOptional = false) : Attribute
{
    /// <summary>Whether an app may go without a template for it.</summary>
    public bool IsOptional => isOptional;
}
