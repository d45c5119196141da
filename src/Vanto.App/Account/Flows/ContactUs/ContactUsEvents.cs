using static VantoStore.AccountContactUsForm;

namespace VantoStore;

/// <summary>What analytics hears of messages to support, among which are the requests for deletion.</summary>
internal static class ContactUsEvents
{
    private const string Name = "Account Contact Us Result";

    /// <summary>The form was closed, after a message of some type was sent or without one.</summary>
    public static void TrackClosed(IssueType? submitted) => StoreAnalytics.TrackEvent(
        Name, new() { ["Action"] = submitted is null ? "Incomplete" : "Submitted", ["Type"] = submitted?.ToString() ?? "None" });

    /// <summary>A message did not arrive; there is no operation if there was no network.</summary>
    public static void TrackFailure(IssueType type, IAccountOperation? operation) => StoreAnalytics.TrackEvent(
        Name, AccountCoordinator.WithFailure(new() { ["Action"] = "ErrorScreen", ["Type"] = $"{type}" }, operation));
}
