namespace Nestwick.Studio.Synthesis;

/// <summary>Makes one note: its pitch in hertz, how long it is held in seconds, and how firmly it is played (about 1).</summary>
internal delegate Part Instrument(double pitch, double seconds, double force);
