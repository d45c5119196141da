/*
 * Checks how WebExcerpt.ForLog prepares text for a log: the secrets passed to it and mail
 * addresses become four asterisks, and long text is cut at 500 UTF-16 units before an ellipsis is
 * added.
 */
namespace Tests.Web;

public sealed class WebExcerptTests
{
    private const string Secret = """t/o"k\e+n %5c=\""";

    /// <summary>
    /// The secret ends in a backslash, which some spellings double or leave out, so the pattern
    /// lets backslashes remain behind the mask.
    /// </summary>
    [Theory]
    [InlineData(Secret)]
    [InlineData("""t\/o\"k\\e+n %5c=\\""")]
    [InlineData("""\u0074\u002F\u006f\u0022k\u005Ce\u002bn\u0020\u0025\u0035c=""")]
    [InlineData("""t\\\/o\\\"k\\\\e\\u002Bn %5c=""")]
    [InlineData("t%2Fo%22k%5ce%2bn%20%255c%3D%5C")]
    [InlineData("""%74\u00252fo%22k\u00255Ce%2Bn+%255c=""")]
    public void A_secret_is_masked_however_it_is_spelled(string spelling) =>
        Assert.Matches(@"^\{""key"":""\*\*\*\*(\\|%5C)*""\}$", WebExcerpt.ForLog($$"""{"key":"{{spelling}}"}""", null, "", Secret));

    [Theory]
    [InlineData("ada@example.com")]
    [InlineData("ada%40example.com")]
    [InlineData("""ada\u0040example.com""")]
    public void An_address_is_masked_too_and_the_rest_stays(string address) =>
        Assert.Equal("No token for **** here.", WebExcerpt.ForLog($"No token for {address} here.", Secret));

    /// <summary>
    /// Masking comes before the cut: 497 letters and four asterisks make 501, so three asterisks
    /// stay. The cut moves back rather than split a joined emoji.
    /// </summary>
    [Theory]
    [InlineData(500, "", "")]
    [InlineData(499, "é", "é")]
    [InlineData(499, "👧", "…")]
    [InlineData(496, "👩‍👧 and", "…")]
    [InlineData(494, "👩‍👧 and", "👩‍👧 …")]
    [InlineData(499, "e\u0301", "…")]
    [InlineData(497, Secret, "***…")]
    [InlineData(498, "ada@example.com", "**…")]
    public void A_long_text_ends_between_two_characters_and_never_inside_a_secret(int letters, string then, string end)
    {
        var start = string.Concat(Enumerable.Repeat("x ", 250))[..letters];

        Assert.Equal(start + end, WebExcerpt.ForLog(start + then, Secret));
    }
}
