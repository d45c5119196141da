namespace Nestwick.Desktop;

/// <summary>What the command line asks for.</summary>
internal sealed record Options(
    bool IsHeadless = false,
    bool IsForDeveloper = false,
    bool OffersCreator = false,
    int? Frames = null,
    string? Picture = null,
    string Scene = StartUp.FirstScene,
    string? Services = null,
    string? Link = null)
{
    /// <summary>What may be asked for. It has no columns: a message box would set them askew.</summary>
    public const string Usage = """
        Usage: Nestwick [options]

        --scene PATH: open this scene in place of the first one
        --link ADDRESS: the link that opened the game
        --creator: offer the character creator, by a button in the school
        --developer: show the whole log, and the developers' pages
        --services FILE: the web services' settings, in place of services.json beside the program
        --frames N: stop after N frames
        --picture FILE: write the last frame to a PNG file
        --headless: no window and no sound, as fast as it goes; 60 frames unless told otherwise
        """;

    /// <summary>Reads the arguments; null if they make no sense.</summary>
    public static Options? Parse(ReadOnlySpan<string> arguments) => arguments switch
    {
        [] => new(),
        ["--headless", .. var rest] when Parse(rest) is { } others => others with { IsHeadless = true },
        ["--developer", .. var rest] when Parse(rest) is { } others => others with { IsForDeveloper = true },
        ["--creator", .. var rest] when Parse(rest) is { } others => others with { OffersCreator = true },
        ["--frames", var text, .. var rest] when int.TryParse(text, out var frames) && frames >= 0 && Parse(rest) is { } others =>
            others with { Frames = frames },
        ["--picture", var file, .. var rest] when Parse(rest) is { } others => others with { Picture = file },
        ["--scene", var scene, .. var rest] when Parse(rest) is { } others => others with { Scene = scene },
        ["--services", var file, .. var rest] when Parse(rest) is { } others => others with { Services = file },
        ["--link", var link, .. var rest] when Parse(rest) is { } others => others with { Link = link },
        _ => null,
    };
}
