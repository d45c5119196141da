namespace VantoAudio;

/// <summary>Settings for the import of clips, which hold nothing in the running game.</summary>
public sealed class AudioClipProcessorSettings : Asset;
