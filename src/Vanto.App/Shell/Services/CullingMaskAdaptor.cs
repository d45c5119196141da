namespace VantoApp.Utils;

/// <summary>The base under which a title can adapt the layer mask of some kind of component.</summary>
/// <typeparam name="T">That kind.</typeparam>
public class CullingMaskAdaptor<T> : Component;
