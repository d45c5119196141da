namespace VantoStore;

/// <summary>What the digits entered so far say about the player.</summary>
public enum AgeVerificationStatus { Unknown = 0, Pass = 1, Fail = 2 }
