namespace VantoVectorGraphics;

/// <summary>Where a style is looked for.</summary>
internal enum Inheritance
{
    /// <summary>On the element alone.</summary>
    None = 0,

    /// <summary>On the element, then on those around it.</summary>
    Inherited = 1,
}
