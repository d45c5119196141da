namespace Nestwick.Studio.Synthesis;

/// <summary>One note of a line, in beats from its start.</summary>
internal readonly record struct Note(double Beat, double Beats, int Key);
