/*
 * Checks the JSON that `PlainJson` writes for an object's fields and how forgiving it is in
 * reading. `Toy` has a field for each kind of value and can hold further toys. Well-formed JSON
 * that does not fit leaves defaults in place, whereas broken JSON is a `FormatException`, or false
 * from `TryRead`.
 */
namespace Tests.Device;

public sealed class PlainJsonTests
{
    [Fact]
    public void A_record_is_written_in_field_order_with_empty_forms_for_what_is_absent()
    {
        var toy = new Toy { size = 0.1f, day = DayOfWeek.Friday, parts = [new() { name = "ü \"ear\"", tags = ["a", null] }] };

        // Null texts and lists become "" and [], also inside an array, and an enum becomes its
        // number. The float is written as 0.1 and not with the digits of a double, and "ü" stays
        // unescaped.
        Assert.Equal(
            """{"name":"","count":7,"size":0.1,"day":5,"tags":[],"parts":"""
            + """[{"name":"ü \"ear\"","count":7,"size":0,"day":0,"tags":["a",""],"parts":[]}]}""",
            PlainJson.Write(toy));
        // Line breaks are "\n" on each system, so the text does not depend on the platform.
        Assert.StartsWith("{\n  \"name\": \"\",\n  \"count\": 7,", PlainJson.Write(toy, indented: true));
    }

    [Fact]
    public void What_was_written_is_read_back_even_behind_a_byte_order_mark()
    {
        // The values sit at the edges: a character outside the basic plane, the smallest long and
        // a float that needs an exponent.
        var written = new Toy { name = "🐻\n", count = long.MinValue, size = -3e20f, parts = [new() { day = DayOfWeek.Monday }] };

        var toy = PlainJson.Read<Toy>('\uFEFF' + PlainJson.Write(written));

        Assert.Equal(("🐻\n", long.MinValue, -3e20f, DayOfWeek.Monday), (toy.name, toy.count, toy.size, toy.parts?[0].day));
    }

    /// <summary>
    /// Names are matched by case, and a "count" inside an unknown member is not taken for the outer
    /// one. Wrong kinds, numbers too large for the field and an array as the root are passed over.
    /// </summary>
    [Theory]
    [InlineData("""{"Count": 1, "unknown": {"count": 2}}""")]
    [InlineData("""{"count": "1", "name": 5, "tags": {}, "parts": null, "size": 1e99}""")]
    [InlineData("""{"count": 99999999999999999999}""")]
    [InlineData("[1]")]
    public void Members_that_do_not_fit_keep_their_defaults(string text) => Assert.Equivalent(new Toy(), PlainJson.Read<Toy>(text));

    /// <summary>
    /// The last text is complete, but its escape is half of a surrogate pair, which stands for no
    /// character.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{\"count\": 1")]
    [InlineData("""{"name": "\ud83d"}""")]
    public void Text_that_is_not_json_is_a_format_error(string text)
    {
        Assert.Throws<FormatException>(() => PlainJson.Read<Toy>(text));
        Assert.False(PlainJson.TryRead<Toy>(text, out _));
    }

    private sealed class Toy
    {
        public string? name;
        /// <summary>
        /// The default differs from zero, so a field that was left alone can be told from one that
        /// was cleared.
        /// </summary>
        public long count = 7;
        public float size;
        public DayOfWeek day;
        public string?[]? tags;
        public List<Toy>? parts;
    }
}
