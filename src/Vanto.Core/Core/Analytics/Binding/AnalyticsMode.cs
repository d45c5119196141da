namespace VantoMixpanelBinding;

/// <summary>Whether events are tracked, and for which of the two projects.</summary>
public enum AnalyticsMode { Disabled = 0, Development = 1, Production = 2 }
