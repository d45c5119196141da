namespace Nestwick.Studio.Synthesis;

/// <summary>What a struck thing is made of and shaped like: a handful of modes.</summary>
internal sealed record Body(params BodyMode[] Modes)
{
    /// <summary>A solid wooden block: short, dense, not in tune with itself.</summary>
    public static readonly Body Wood =
        new(new(1, 1, .13), new(1.58, .55, .1), new(2.21, .5, .08), new(2.94, .35, .06), new(4.1, .22, .045), new(5.6, .12, .03));

    /// <summary>A thin hollow box, as under a drawer or a toy chest.</summary>
    public static readonly Body Box = new(new(1, 1, .2), new(1.36, .7, .15), new(1.91, .5, .12), new(2.73, .3, .08), new(3.6, .2, .05));

    /// <summary>A soft tin: a cup, a pan, a toy car.</summary>
    public static readonly Body Tin =
        new(new(1, .8, .4), new(1.51, .8, .34), new(2.34, 1, .3), new(3.19, .5, .22), new(4.44, .3, .15), new(5.93, .14, .1));

    /// <summary>A glass with a round rim.</summary>
    public static readonly Body Glass = new(new(1, 1, .5), new(1.013, .5, .46), new(2.31, .75, .32), new(4.2, .35, .18));

    /// <summary>A drum skin.</summary>
    public static readonly Body Skin =
        new(new(1, 1, .4), new(1.594, .6, .25), new(2.136, .4, .18), new(2.296, .3, .16),
            new(2.653, .25, .13), new(2.918, .2, .1), new(3.6, .12, .08));

    /// <summary>A wooden bar tuned like a toy xylophone's.</summary>
    public static readonly Body Bar = new(new(1, 1, .7), new(3, .6, .28), new(6.1, .3, .09), new(.52, .15, .05));

    /// <summary>A wide, low bar over a tube, played with a wool mallet.</summary>
    public static readonly Body DeepBar = new(new(1, 1, 1), new(3.97, .3, .26), new(9.2, .08, .07), new(.6, .12, .06));

    /// <summary>A thumbed metal tongue on a wooden box.</summary>
    public static readonly Body Tongue =
        new(new(1, 1, 1.7), new(1.002, .3, 1.2), new(2.01, .1, .5), new(5.4, .22, .16), new(.41, .16, .08));

    /// <summary>Small bent plates that jingle.</summary>
    public static readonly Body Jingle = new(new(1, 1, .5), new(1.19, .8, .45), new(1.47, .7, .4), new(1.83, .5, .3), new(2.2, .3, .2));

    /// <summary>A felt-covered piano string: a long harmonic row, slightly stretched, over a knock of the case.</summary>
    public static readonly Body String = Harmonics();

    private static Body Harmonics()
    {
        var modes = new List<BodyMode> { new(.37, .1, .09), new(.61, .07, .06) };
        for (var n = 1; n <= 11; n++)
        {
            double stretch = n * Math.Sqrt(1 + 0.0004 * n * n), place = Math.Abs(Math.Sin(Math.PI * n / 7.5));
            double level = place / Math.Pow(n, 1.25) * 2.4, ring = 3.4 / (1 + 0.5 * (n - 1));
            modes.Add(new(stretch * 0.9996, level, ring));
            modes.Add(new(stretch * 1.0005, level * 0.6, ring * 0.6));
        }

        return new([.. modes]);
    }
}
