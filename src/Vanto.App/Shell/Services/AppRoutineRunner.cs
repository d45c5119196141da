using VantoCore;

namespace VantoApp;

/// <summary>Runs the shell's delayed calls.</summary>
public sealed class AppRoutineRunner : DelayRunner<AppRoutineRunner>;
