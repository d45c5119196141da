namespace VantoVectorGraphics;

/// <summary>What an import does with the viewport and the view box of a document's root.</summary>
public enum ViewportOptions
{
    /// <summary>Ignores both: the scene keeps the coordinates it was drawn in.</summary>
    DontPreserve = 0,

    /// <summary>Fits the view box into the viewport and cuts off what reaches outside.</summary>
    PreserveViewport = 1,

    /// <summary>Fits the view box into the viewport and cuts off nothing.</summary>
    OnlyApplyRootViewBox = 2,
}
