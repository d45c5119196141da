namespace Nestwick.Audio;

/// <inheritdoc/>
public sealed class AudioOnForce : VantoPlayset.Audio.AudioOnForce;
