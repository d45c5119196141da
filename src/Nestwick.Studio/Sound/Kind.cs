namespace Nestwick.Studio.Synthesis;

/// <summary>A class of sounds that are equally loud among themselves.</summary>
/// <param name="Lufs">The loudness that every clip of the class is brought to.</param>
internal sealed record Kind(double Lufs, int Channels = 1)
{
    /// <summary>The maker's jingle.</summary>
    public static readonly Kind Brand = new(-16);

    /// <summary>The cast, which comes before everything else in play.</summary>
    public static readonly Kind Voice = new(-17);

    /// <summary>A note that a child plays.</summary>
    public static readonly Kind Instrument = new(-18);

    /// <summary>Something funny happens.</summary>
    public static readonly Kind Event = new(-19);

    /// <summary>Things that are dropped and knocked.</summary>
    public static readonly Kind Thing = new(-22);

    /// <summary>Buttons and menus.</summary>
    public static readonly Kind Touch = new(-24);

    /// <summary>Tunes, in stereo, which stay under everything that is touched.</summary>
    public static readonly Kind Music = new(-24, Channels: 2);

    /// <summary>Loops that belong to one thing.</summary>
    public static readonly Kind Bed = new(-25);

    /// <summary>Picking up and steps, which happen all the time and are barely there.</summary>
    public static readonly Kind Pick = new(-26);

    /// <summary>Weather and wildlife, in stereo.</summary>
    public static readonly Kind Ambience = new(-31, Channels: 2);
}
