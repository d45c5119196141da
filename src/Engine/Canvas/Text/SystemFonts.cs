using System.Threading.Tasks;

namespace Engine;

/// <summary>Which installed fonts texts are set in. The game brings none; without any, texts are empty and all else works.</summary>
public static class SystemFonts
{
    private static readonly PerRun<string> s_Language = new(() => "en");

    private static readonly string[] s_RoundLatin = ["Nunito", "Quicksand", "Varela Round", "Arial Rounded MT Bold", "Comfortaa"];
    private static readonly string[] s_RoundCyrillic = ["Nunito", "Comfortaa"];

    private static readonly string[] s_Plain =
        ["Noto Sans", "Segoe UI", "Helvetica Neue", "Roboto", "Open Sans", "DejaVu Sans", "Liberation Sans", "Arial"];

    private static readonly string[] s_Japanese =
        ["Hiragino Maru Gothic ProN", "Noto Sans CJK JP", "Noto Sans JP", "Hiragino Sans", "Yu Gothic UI", "Meiryo", "IPAPGothic"];

    private static readonly string[] s_Simplified =
        ["Noto Sans CJK SC", "Noto Sans SC", "PingFang SC", "Microsoft YaHei UI", "Microsoft YaHei", "WenQuanYi Micro Hei"];

    private static readonly string[] s_Traditional =
        ["Noto Sans CJK TC", "Noto Sans TC", "PingFang TC", "Microsoft JhengHei UI", "Microsoft JhengHei"];

    /// <summary>The language of the interface, like "zh-Hant". Japanese and Chinese draw shared characters differently.</summary>
    public static string Language { get => s_Language.Value; set => s_Language.Value = value; }

    /// <summary>Opens the fonts for <see cref="Language"/> on another thread, so that the first text does not hold up a frame.</summary>
    public static Task WarmUp()
    {
        var language = Language;
        var letters = language.Split('-', '_')[0] switch { "ja" => "あ字", "zh" => "字", "ru" => "Яя", _ => "Aa" };
        return Task.Run(() => Guarded.Run(() =>
        {
            TextSetting.Rehearse(language, letters);
            WarnIfMissing(language, letters);
        }));
    }

    /// <summary>Says why texts will be blank, and what helps, if no installed font has a language's letters.</summary>
    internal static void WarnIfMissing(string language, string letters)
    {
        lock (TextSetting.Gate)
        {
            var chain = FontChain.Of(FriendlyFor(language), language, isBold: false);
            if (letters.EnumerateRunes().All(letter => chain.FaceOf(letter) is not null)) return;
        }

        Log.Warning($"No installed font has the letters of the language \"{language}\", so texts will be blank. " +
            "Install some under /usr/share/fonts: on Debian, fonts-quicksand, fonts-noto-core and fonts-noto-cjk.");
    }

    /// <summary>The round families for a text without a font. One that lacks the language's letters would only lend odd commas.</summary>
    internal static string[] FriendlyFor(string language) => language.Split('-', '_')[0] switch
    {
        "ja" or "zh" => [],
        "ru" => s_RoundCyrillic,
        _ => s_RoundLatin,
    };

    /// <summary>Groups of families that stand in for each other, in the order in which they are asked for a character.</summary>
    internal static string[][] FallbacksFor(string language) => language.Split('-', '_') switch
    {
        ["ja", ..] => [s_Japanese, s_Plain, s_Simplified, s_Traditional],
        ["zh", "Hant" or "TW" or "HK" or "MO", ..] => [s_Traditional, s_Plain, s_Simplified, s_Japanese],
        ["zh", ..] => [s_Simplified, s_Plain, s_Traditional, s_Japanese],
        _ => [s_Plain, s_Japanese, s_Simplified, s_Traditional],
    };
}
