namespace Engine;

/// <summary>How a voice is to sound: what its source stood at when a frame ended.</summary>
/// <param name="Muffling">How many octaves the cutoff lies below that of an open filter.</param>
internal readonly record struct VoiceSettings(float Volume, float Pan, float Pitch, float Muffling, bool Loop);
