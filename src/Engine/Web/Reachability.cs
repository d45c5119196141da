namespace Engine;

/// <summary>By which road the device can get to the internet.</summary>
public enum Reachability
{
    None = 0,
    CarrierData = 1,
    LocalNetwork = 2,
}
