namespace Nestwick.Studio.Synthesis;

/// <summary>Rounds off the tips of loud samples. It has no memory, so loops stay seamless.</summary>
internal static class Limiter
{
    /// <summary>No sample leaves louder than this (-8 decibels): a knock that is as loud as its class would startle.</summary>
    public const float Ceiling = 0.398f;

    private const float Knee = 0.28f;

    /// <summary>Leaves quiet samples alone and bends loud ones under the ceiling.</summary>
    public static float Soften(float x)
    {
        var size = Math.Abs(x);
        return size <= Knee ? x : MathF.CopySign(Knee + (Ceiling - Knee) * MathF.Tanh((size - Knee) / (Ceiling - Knee)), x);
    }
}
