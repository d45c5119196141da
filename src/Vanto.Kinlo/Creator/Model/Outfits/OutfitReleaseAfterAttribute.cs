namespace VantoKinlo.Creator.Outfits;

/// <summary>Tells authoring tools which field of an asset holds its release date.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OutfitReleaseAfterAttribute(string fieldName) : Attribute
{
    /// <summary>The name of the field.</summary>
    public string FieldName => fieldName;
}
