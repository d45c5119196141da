namespace Nestwick.Studio.Synthesis;

/// <summary>What a filter lets through.</summary>
internal enum Pass { Low, Band, High }
