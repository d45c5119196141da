namespace Engine;

/// <summary>This machine cannot show pictures; the message says why in words meant for the person at it.</summary>
public sealed class GraphicsException(string message) : Exception(message);
