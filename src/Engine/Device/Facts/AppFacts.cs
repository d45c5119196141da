namespace Engine;

/// <summary>What the program is. It says so before anything asks for a folder, since those are named after it.</summary>
public static class AppFacts
{
    private static readonly PerRun<State> s_State = new(() => new());

    /// <summary>The maker's name.</summary>
    public static ref string Company => ref s_State.Value.Company;

    /// <summary>The game's name.</summary>
    public static ref string ProductName => ref s_State.Value.ProductName;

    /// <summary>The dotted name under which stores and services know the game.</summary>
    public static ref string Identifier => ref s_State.Value.Identifier;

    /// <summary>The version that players are shown.</summary>
    public static ref string Version => ref s_State.Value.Version;

    /// <summary>The versions of the platform layer and of the runtime under it.</summary>
    public static string EngineVersion => $"{typeof(AppFacts).Assembly.GetName().Version?.ToString(2)} (.NET {Environment.Version})";

    /// <summary>The platform whose branches the game takes, whatever system it really runs on.</summary>
    public static ref string Platform => ref s_State.Value.Platform;

    /// <summary>The link that opened the game, until somebody has dealt with it.</summary>
    public static ref string? LaunchAddress => ref s_State.Value.LaunchAddress;

    /// <summary>Whether the program runs for a developer, who gets the whole log and the pages that a player must not find.</summary>
    public static ref bool IsForDeveloper => ref s_State.Value.IsForDeveloper;

    private sealed class State
    {
        public string Company = "Unnamed", ProductName = "Game", Identifier = "unnamed.game", Version = "0.0", Platform = "Android";
        public string? LaunchAddress;
        public bool IsForDeveloper;
    }
}
