namespace VantoKinlo.Creator.Views;

/// <summary>Delivers the tile of an option, once and possibly frames later; without one the placeholder stays.</summary>
public delegate void OptionCompletion(int index, SceneObject? option);

/// <summary>Asks for the tile of an option, at most once for each filling of the list.</summary>
public delegate void OptionRequest(int index, OptionCompletion? completed);

/// <summary>Asks for the tile of an option of one among several lists.</summary>
public delegate void TabOptionRequest(int viewIndex, int index, OptionCompletion? completed);
