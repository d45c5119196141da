namespace VantoMixpanelBinding;

/// <summary>The start-up step of a store's search advertisements, which this platform does not have.</summary>
public static class SearchAdUtil
{
    /// <summary>Does nothing.</summary>
    public static void InitializeAppleSearchAd() { }
}
