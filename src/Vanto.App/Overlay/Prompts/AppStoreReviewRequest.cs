namespace VantoStoreReview;

/// <summary>The way to a store's own request for a review.</summary>
public static class AppStoreReviewRequest
{
    /// <summary>Does nothing on this platform, which has no such request.</summary>
    public static void RequestReview() { }
}
