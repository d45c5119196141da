namespace Engine;

/// <summary>All that a call ends with, handed to the main thread in one piece.</summary>
internal sealed record WebAnswer(WebOutcome Outcome, string? Error, long StatusCode, byte[] Body)
{
    public static WebAnswer Pending { get; } = new(WebOutcome.Pending, null, 0, []);

    public static WebAnswer None(string reason) => new(WebOutcome.ConnectionError, reason, 0, []);
}
