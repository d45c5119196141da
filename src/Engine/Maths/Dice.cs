namespace Engine;

/// <summary>The one source of chance, so that a seed replays a whole run.</summary>
public static class Dice
{
    private const int Steps = 1 << 24;

    private static Random s_Source = new();

    /// <summary>A number from 0 to 1, both included.</summary>
    public static float Value => s_Source.Next(Steps + 1) / (float)Steps;

    /// <summary>Starts over with a sequence that depends on the seed alone.</summary>
    public static void Seed(int seed) => s_Source = new(seed);

    /// <summary>A whole number from <paramref name="min"/> up to but not including <paramref name="max"/>; min if there is none.</summary>
    public static int Range(int min, int max) => max <= min ? min : s_Source.Next(min, max);

    /// <summary>A number between two ends, both included.</summary>
    public static float Range(float min, float max) => Maths.Lerp(min, max, Value);
}
