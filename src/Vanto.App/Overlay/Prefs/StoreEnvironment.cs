namespace VantoStore;

/// <summary>Which servers the overlay talks to.</summary>
public enum StoreEnvironment { Production = 0, Staging = 1, Development = 2 }
