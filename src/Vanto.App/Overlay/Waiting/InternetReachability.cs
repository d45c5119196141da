namespace VantoStore;

/// <summary>By which road the internet can be reached.</summary>
public enum InternetReachability { Unknown = 0, NotReachable = 1, ReachableViaCarrierDataNetwork = 2, ReachableViaLocalAreaNetwork = 3 }

/// <summary>How far a check of that has come.</summary>
public enum InternetReachabilityOperationState { Unknown = 0, Running = 1, Complete = 2, Error = 3 }

/// <summary>What can go wrong with such a check.</summary>
public enum InternetReachabilityOperationError { None = 0 }
