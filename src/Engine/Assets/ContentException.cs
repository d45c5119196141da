namespace Engine;

/// <summary>Content is missing, damaged or cannot be stored. The message is fit to be shown as it is.</summary>
public sealed class ContentException(string message, Exception? cause = null) : Exception(message, cause);
