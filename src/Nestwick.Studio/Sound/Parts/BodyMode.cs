namespace Nestwick.Studio.Synthesis;

/// <summary>One way in which a body swings.</summary>
/// <param name="Ratio">Its pitch beside the lowest mode.</param>
/// <param name="Level">Its strength beside the lowest mode.</param>
/// <param name="Ring">Seconds until it has lost 60 decibels, for a body of 440 hertz.</param>
internal readonly record struct BodyMode(double Ratio, double Level, double Ring);
