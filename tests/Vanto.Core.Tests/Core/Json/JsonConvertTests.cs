/*
 * Checks the JSON layer: mapping member names to underscores and back, writing and reading
 * objects, and unwrapping dictionaries. The settings argument decides whether names are mapped or
 * stand as declared. App is the sample object that is written and read.
 */
using System.Globalization;
using System.Text.Json;
using VantoUtils;
using static VantoUtils.JsonConvert;

namespace Tests.Core;

public sealed class JsonConvertTests : GameTest
{
    /// <summary>
    /// Every capital after the first letter starts a new word, so "userID" splits into "user_i_d".
    /// The way back capitalises each word and drops the underscores, so "userID" returns as
    /// "UserID" and is not restored.
    /// </summary>
    [Theory]
    [InlineData("CreatedAt", "created_at", "CreatedAt")]
    [InlineData("userID", "user_i_d", "UserID")]
    [InlineData("Item2Name", "item2_name", "Item2Name")]
    [InlineData("__a__b_", "__a__b_", "AB")]
    [InlineData("", "", "")]
    public void Names_map_to_underscores_and_back(string member, string json, string back) =>
        Assert.Equal((json, back), (member.PascalToUnderscoreCase(), json.UnderscoreWordsToPascalCase()));

    [Fact]
    public void Mapped_names_are_the_same_under_turkish_rules()
    {
        var culture = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new("tr-TR");
        try
        {
            var text = SerializeObject(new App { BundleId = "ü<", Installed = 1 }, Formatting.None, Settings.ObjectToJson);

            Assert.Equal("""{"bundle_id":"ü<","installed":1}""", text);
            Assert.Equal("ü<", DeserializeObject<App>(text, Settings.JsonToObject)?.BundleId);
        }
        finally
        {
            CultureInfo.CurrentCulture = culture;
        }
    }

    [Fact]
    public void Without_settings_names_stand_as_declared_and_are_read_in_any_case()
    {
        Assert.Equal("{\n  \"BundleId\": null,\n  \"Installed\": 0\n}", SerializeObject(new App(), Formatting.Indented, (Settings)7));
        Assert.Equal(2, DeserializeObject<App>("""{"INSTALLED": "2", "other": []}""")?.Installed);
        Assert.ThrowsAny<JsonException>(() => DeserializeObject("""{"Installed": "many"}""", typeof(App)));
    }

    [Fact]
    public void A_dictionary_is_unwrapped_one_member_a_line_without_what_json_cannot_hold()
    {
        // The long, the null and the NaN are left out, so the inner dictionary ends up as braces
        // around an empty line. The float is written with seven digits.
        var text = UnwrapDictionary(new()
        {
            ["a\""] = "b\n",
            ["third"] = 1f / 3f,
            ["on"] = true,
            ["inner"] = new Dictionary<string, object?> { ["long"] = 1L, ["none"] = null },
            ["nan"] = double.NaN,
        });

        Assert.Equal("{\n\"a\\\"\": \"b\\n\",\n\"third\": 0.3333333,\n\"on\": true,\n\"inner\": {\n\n}\n}", text);
    }

    private sealed class App
    {
        /// <summary>
        /// These are fields, which System.Text.Json skips unless told to include them, so the
        /// converter has to do so.
        /// </summary>
        public string? BundleId;
        public int Installed;
    }
}
