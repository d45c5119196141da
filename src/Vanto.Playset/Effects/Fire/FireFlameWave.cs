namespace VantoPlayset.Effects.Fire;

/// <summary>The wave that runs up a flame.</summary>
public sealed class FireFlameWave : ShaderWave;
