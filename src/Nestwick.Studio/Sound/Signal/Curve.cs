namespace Nestwick.Studio.Synthesis;

/// <summary>A value that changes over time: a pitch, a level, a filter's cut.</summary>
internal sealed class Curve(Func<double, double> shape)
{
    /// <summary>The value after so many seconds.</summary>
    public double At(double seconds) => shape(seconds);

    /// <summary>A curve that stays at one value.</summary>
    public static implicit operator Curve(double value) => new(_ => value);

    /// <summary>One curve scaled by another, moment by moment.</summary>
    public static Curve operator *(Curve a, Curve b) => new(t => a.At(t) * b.At(t));

    /// <summary>Straight lines through (seconds, value) points; holds the first and the last value.</summary>
    public static Curve Line(params (double Time, double Value)[] points) => new(t => Through(points, t, eased: false));

    /// <summary>Like <see cref="Line"/>, but leaving and reaching every point gently.</summary>
    public static Curve Glide(params (double Time, double Value)[] points) => new(t => Through(points, t, eased: true));

    /// <summary>An envelope for struck things: up within the attack, then halving again and again.</summary>
    public static Curve Hit(double attack, double half) =>
        new(t => t < attack ? t / attack : Math.Pow(0.5, (t - attack) / half));

    /// <summary>An envelope for blown and rubbed things: rises, holds, and has gone after so many seconds.</summary>
    public static Curve Swell(double rise, double seconds, double fall) =>
        new(t => Math.Sin(Math.PI / 2 * Math.Clamp(Math.Min(t / rise, (seconds - t) / fall), 0, 1)));

    /// <summary>Swings around 1, so it can be multiplied onto another curve.</summary>
    public static Curve Wobble(double perSecond, double depth, double phase = 0) =>
        new(t => 1 + depth * Math.Sin(Math.Tau * (perSecond * t + phase)));

    /// <summary>A swing that dies away: 1 at rest, for springs.</summary>
    public static Curve Spring(double perSecond, double depth, double half) =>
        new(t => 1 + depth * Math.Pow(0.5, t / half) * Math.Sin(Math.Tau * perSecond * t));

    private static double Through((double Time, double Value)[] p, double t, bool eased)
    {
        if (t <= p[0].Time) return p[0].Value;
        for (var i = 1; i < p.Length; i++)
        {
            if (t > p[i].Time) continue;
            var f = (t - p[i - 1].Time) / (p[i].Time - p[i - 1].Time);
            if (eased) f = f * f * (3 - 2 * f);
            return p[i - 1].Value + f * (p[i].Value - p[i - 1].Value);
        }

        return p[^1].Value;
    }
}
