/*
 * Checks that after FollowLocale a new Locale.Current sets the font language, here to zh-Hant,
 * passing over the untranslated ko.
 */
using VantoLocalization;

namespace Tests.Localization;

public sealed class LocaleFontsTests : GameTest
{
    [Fact]
    public void The_fonts_follow_the_first_language_that_the_game_is_translated_into()
    {
        LocaleFonts.FollowLocale();

        Locale.Current = new("ko-KR", [new("ko"), new("zh-Hant-TW"), new("ja")]);

        Assert.Equal("zh-Hant", SystemFonts.Language);
    }
}
