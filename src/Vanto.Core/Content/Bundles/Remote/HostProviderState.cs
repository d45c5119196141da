namespace VantoCore.AssetBundles;

/// <summary>How far the question for the bundle host has come.</summary>
public enum HostProviderState { Unknown = 0, Running = 1, Complete = 2, Error = 3 }
