namespace VantoEasing;

/// <summary>A family whose equations have special cases, which count as met within a tolerance.</summary>
/// <typeparam name="TFamily">The family's own class.</typeparam>
public abstract class TolerantEasing<TFamily> : Easing<TFamily> where TFamily : IEasingFamily
{
    private protected TolerantEasing() { }

    /// <summary>Whether two numbers differ by less than a threshold.</summary>
    public static bool _Approximately(float a, float b, float threshold = 0.0001f) => MathF.Abs(a - b) < threshold;
}
