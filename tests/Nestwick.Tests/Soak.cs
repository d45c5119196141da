namespace Tests;

/// <summary>What the environment asks of the tests that play with random fingers.</summary>
internal static class Soak
{
    public static int? Frames => Setting("SOAK_FRAMES");

    public static int? Seed => Setting("SOAK_SEED");

    private static int? Setting(string name) => int.TryParse(Environment.GetEnvironmentVariable(name), out var value) ? value : null;
}
