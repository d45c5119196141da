/*
 * Checks how a culture name and a ranked language list turn into a locale, and how layer names
 * turn into a bit mask.
 */
namespace Tests.Device;

public sealed class SystemFactsTests : GameTest
{
    [Theory]
    [InlineData("de-DE", null, "de-DE", "DE", "de-DE")]
    [InlineData("de-CH", "fr_CH.UTF-8:de_CH@euro:C", "de-CH", "CH", "fr-CH de-CH")]
    [InlineData("zh-TW", "zh_CN", "zh-Hant-TW", "TW", "zh-Hans-CN zh-Hant-TW")]
    [InlineData("zh-Hans-HK", "", "zh-Hans-HK", "HK", "zh-Hans-HK")]
    [InlineData("es-419", null, "es", "", "es")]
    [InlineData("pt-PT", "pt_PT:fr", "pt-PT", "PT", "pt-PT pt-BR fr")]
    [InlineData("", "::", "", "", "")]
    public void The_systems_names_for_languages_become_ones_that_the_game_reads(
        string culture, string? ranked, string identifier, string region, string languages)
    {
        // The ranked list leads and the culture follows if missing: "fr_CH.UTF-8:de_CH@euro:C"
        // loses encoding, modifier and "C", which leaves fr-CH de-CH.
        var locale = SystemLocale.From(culture, ranked);

        Assert.Equal((identifier, region, languages), (locale.Identifier, locale.Region, string.Join(' ', locale.Languages)));
    }

    [Fact]
    public void A_mask_has_a_bit_for_each_named_layer_and_none_for_other_names()
    {
        RenderLayers.SetName(31, "Veil");
        RenderLayers.SetName(4, "");

        // Layer 31 is the sign bit, hence int.MinValue, and "Default" is bit 0. Layer 4 is named
        // "", yet an empty name adds no bit.
        Assert.Equal(int.MinValue | 1, RenderLayers.MaskOf("Veil", "Unknown", "", null, "Default"));
        Assert.Equal(0, RenderLayers.MaskOf("Unknown"));
    }
}
