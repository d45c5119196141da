namespace VantoVectorGraphics;

/// <summary>The nodes and paints of a document, by id.</summary>
internal sealed class SVGDictionary : Dictionary<string, object>;

/// <summary>Placeholder fills with the reference that each waits for.</summary>
internal sealed class SVGPostponedFills : Dictionary<IFill, string>;

/// <summary>Value texts by property name.</summary>
internal sealed class SVGPropertySheet : Dictionary<string, string>;
