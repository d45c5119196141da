namespace VantoTitles;

/// <summary>Names the packaged descriptor whose table a <see cref="TitleLayers{TSelf, TDescriptor}"/> reads.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class DescriptorAtAttribute(string resourcePath) : Attribute
{
    /// <summary>The descriptor's path among the packaged resources.</summary>
    public string ResourcePath => resourcePath;
}
