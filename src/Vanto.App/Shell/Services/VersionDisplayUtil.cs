namespace VantoVersionUtil;

/// <summary>Holds the place of the hidden version line on the title. It shows nothing yet.</summary>
public sealed class VersionDisplayUtil : Component;
