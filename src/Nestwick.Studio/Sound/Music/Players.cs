namespace Nestwick.Studio.Synthesis;

/// <summary>The instruments of the school: everything is wood, felt, gut or breath.</summary>
internal static class Players
{
    /// <summary>A small thumb piano.</summary>
    public static Part Kalimba(double pitch, double seconds, double force) => new Strike(Body.Tongue, pitch, 1.1 / force, Loose: 0.004);

    /// <summary>An upright piano with felt between hammers and strings.</summary>
    public static Part Piano(double pitch, double seconds, double force) =>
        new Strike(Body.String, pitch, 1.9 / force, Math.Min(1.1, 0.2 + seconds * 0.5), 0.002).Low(Math.Min(5000, 1200 + pitch * 5));

    /// <summary>A toy xylophone with wooden bars.</summary>
    public static Part Xylophone(double pitch, double seconds, double force) => new Strike(Body.Bar, pitch, 0.5 / force, Loose: 0.004);

    /// <summary>A low wooden bar struck with wool.</summary>
    public static Part Marimba(double pitch, double seconds, double force) => new Strike(Body.DeepBar, pitch, 1.6 / force, Loose: 0.004);

    /// <summary>A small guitar with nylon strings.</summary>
    public static Part Ukulele(double pitch, double seconds, double force) =>
        new Mix(new Pluck(pitch, 1.25 * Math.Sqrt(300 / pitch), 0.4 * force), new Strike(Body.Box, 260, 2).Gain(0.12)).Low(4200);

    /// <summary>A round, short bass, plucked with the thumb.</summary>
    public static Part Bass(double pitch, double seconds, double force) =>
        new Pluck(pitch, Math.Min(1.5, seconds * 1.3 + 0.3), 0.1, 0.3).Low(1100);

    /// <summary>A small toy trumpet.</summary>
    public static Part Horn(double pitch, double seconds, double force) => new Brass(pitch, seconds * 0.9, 0.7 * force);

    /// <summary>Somebody humming with a closed mouth that opens a little.</summary>
    public static Part Hum(double pitch, double seconds, double force) =>
        new Say(new Throat(pitch, 0.85, Breath: 0.06, Quiver: 0.12, QuiverRate: 5, Source: Wave.Triangle, Cut: 2200),
            new Syllable(seconds > 0.8 ? "mouM" : "mu", seconds * 0.92, -0.4, 0, 0, 0));

    /// <summary>A finger on a wooden block; the pitch is the block's.</summary>
    public static Part Block(double pitch, double seconds, double force) => new Strike(Body.Wood, pitch, 0.8 / force);
}
