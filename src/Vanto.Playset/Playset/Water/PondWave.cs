using VantoPlayset.Effects;

namespace VantoPlayset.Spots.Water;

/// <summary>One band of waves on the water. What floats does not follow it.</summary>
public sealed class PondWave : ShaderWave;
