/*
 * Checks how packaged settings are looked up and how variant names, versions and cloud options are
 * read. TestBuild.Package makes settings available for a variant; before that, lookups find
 * nothing and versions stay bare. Name parsing and version cutting need no package.
 */
using VantoPlatform;
using Environment = VantoPlatform.Environment;

namespace Tests.Core;

public sealed class PlatformSettingsTests : GameTest
{
    private readonly PlatformVariant m_Variant = new() { Name = "GooglePlay-Default" };

    [Fact]
    public void Settings_come_from_exactly_their_environment_and_variant_once_they_are_packaged()
    {
        Assert.Equal("1.4", PlatformUtil.AppendVersion("1.4"));

        TestBuild.Package(m_Variant).Build = 312;

        Assert.Equal("1.4-312", PlatformUtil.AppendVersion("1.4"));
        // Neither part of the key may be loose: a copy of the variant finds nothing, nor do these
        // other environment values with the packaged variant itself.
        Assert.Null(PlatformUtil.GetSettings<ProductInfo>(Environment.Production, m_Variant.Copy()));
        Assert.All([-1, 1, 3], other => Assert.Null(PlatformUtil.GetSettings<ProductInfo>((Environment)other, m_Variant)));
    }

    /// <summary>
    /// The part before the first hyphen names the platform and the next part is the short name, so
    /// "Kindle-Defaults-2" gives "Defaults", which is not the default. "G" fails because a platform
    /// has to be named in full.
    /// </summary>
    [Theory]
    [InlineData("Kindle-Default", Platform.Kindle, true, "Default", null)]
    [InlineData("Kindle-Defaults-2", Platform.Kindle, false, "Defaults", null)]
    [InlineData("GooglePlay", Platform.Unknown, false, "", "Platform variant GooglePlay does not have a hyphenated name!")]
    [InlineData("G-Default", Platform.Unknown, true, "Default",
        "Platform variant G-Default does not start with the name of a valid platform!")]
    public void A_variant_is_read_from_its_name(string name, Platform platform, bool isDefault, string shortName, string? error)
    {
        var variant = new PlatformVariant { Name = name };

        Assert.Equal((platform, isDefault, shortName), (variant.Platform, variant.IsDefault, variant.ShortName));
        // SingleOrDefault throws on a second entry, so reading three properties may log the error
        // no more than once.
        Assert.Equal(error, TakeErrors().SingleOrDefault());
    }

    [Theory]
    [InlineData("2.7.1", "2.7")]
    [InlineData("soon", "1.0")]
    public void A_version_is_cut_to_two_parts(string input, string version) => Assert.Equal(version, ProductInfo.CheckVersion(input));

    [Fact]
    public void Cloud_options_are_valid_only_with_id_and_name()
    {
        Assert.False(CloudProjectOptions.Validate());
        // The chained assignment keeps a reference to the packaged options, so setting ProjectId
        // below changes what Validate sees without packaging again.
        var options = TestBuild.Package(m_Variant).m_CloudProjectOptions = new() { ProjectName = "School" };

        Assert.False(CloudProjectOptions.Validate());
        Assert.EndsWith("Validate failed: cannot be null or empty.", TakeWarnings()[1]);
        options.ProjectId = "42";
        Assert.True(CloudProjectOptions.Validate());
    }
}
