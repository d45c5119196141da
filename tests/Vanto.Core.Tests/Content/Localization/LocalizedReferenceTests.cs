/*
 * Follows a localized mesh reference from its parallel lists of languages and guids to the loaded
 * asset. The constructor builds one reference that the tests share: asking it with a Locale walks
 * the preferred languages, asking with a single language does not.
 */
using VantoLocalization;

namespace Tests.Localization;

public sealed class LocalizedReferenceTests : GameTest
{
    private readonly TriangleMesh m_English = new(), m_French = new();
    private readonly LocalizedMeshReference m_Title;

    /// <summary>
    /// The lists are uneven: fr comes twice and its later guid wins over "replaced", de has an
    /// empty guid, and ja has none because there are five languages for four guids.
    /// </summary>
    public LocalizedReferenceTests()
    {
        TestContent.AddResource("Title/en", m_English, "english");
        TestContent.AddResource("Title/fr", m_French, "french");

        // A copy goes through the same hook as a reference that is read from a file.
        m_Title = new LocalizedMeshReference
        {
            m_Identifiers = ["fr", "de", "en", "fr", "ja"],
            m_Guids = ["replaced", "", "english", "french"],
        }.Copy();
    }

    [Theory]
    [InlineData("fr-CA", "Title/fr")]
    [InlineData("de-DE", "Title/en")]
    [InlineData("ja", "Title/en")]
    public void The_reference_names_the_asset_of_the_first_language_that_has_one(string locale, string path)
    {
        Locale.Current = new(locale);

        Assert.Equal(path, m_Title.ResourcePath);
        Assert.Same(Packaged.Load<TriangleMesh>(path), m_Title.Load().asset);
        // The last two letters of the path are the language code, so the locale must lead to the
        // very same reference object as that language asked for directly.
        Assert.Same(m_Title.GetResourceReference(Locale.Current), m_Title.GetResourceReference(path[^2..]));
    }

    [Fact]
    public void A_load_in_the_background_ends_with_the_asset()
    {
        var request = m_Title.LoadAsync(new Locale("fr"));
        Assert.True(request.keepWaiting);

        Host.StepUntil(() => request.isDone);

        Assert.Equal((m_French, null), (request.asset, request.error));
    }

    /// <summary>
    /// A bare language has no English to fall back on, unlike the locale de-DE above, so the loader
    /// gets no reference and fails without a frame passing.
    /// </summary>
    [Fact]
    public void A_language_without_an_asset_ends_at_once_with_the_loaders_error()
    {
        var request = m_Title.LoadAsync("de");

        Assert.Equal((true, null, "Invalid resource reference: "), (request.isDone, request.asset, request.error));
    }

    [Fact]
    public void A_reference_without_any_asset_names_nothing()
    {
        m_Title.SetEntries(("en", null));

        Assert.Equal((null, null, null), (m_Title.AssetBundleName, m_Title.AssetPath, m_Title.ResourcePath));
    }
}
