namespace Nestwick.Studio.Synthesis;

/// <summary>The shapes an oscillator can draw, from round to buzzing.</summary>
internal enum Wave { Sine, Triangle, Pulse, Saw }
