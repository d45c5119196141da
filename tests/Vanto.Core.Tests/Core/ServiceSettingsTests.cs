/*
 * Checks how service settings are read from a JSON file and what is warned about. Read writes the
 * text to the data folder and loads it from there. Missing or unusable values come back as empty
 * strings, and warnings must not repeat values from the file, since those may be secret.
 */
using System.IO;
using VantoPlatform;

namespace Tests.Core;

public sealed class ServiceSettingsTests : GameTest
{
    /// <summary>
    /// In the second text the unquoted word breaks the JSON after a good account, and that account
    /// is dropped too. A null client ID also costs one warning.
    /// </summary>
    [Theory]
    [InlineData("""{ "account": { "Staging": { "clientId": "me" } }, "salt": "secret" }""", "me")]
    [InlineData("""{ "account": { "Staging": { "clientId": "me" } }, "salt": secret }""", "")]
    [InlineData("""{ "account": { "Staging": { "clientId": null } } }""", "")]
    public void A_file_is_read_whole_or_costs_a_warning_that_quotes_nothing(string text, string clientId)
    {
        var settings = Read(text);

        Assert.Equal(clientId, settings.AccountOf(VantoPlatform.Environment.Staging).ClientId);
        Assert.Equal("", settings.AccountOf(VantoPlatform.Environment.Production).Address);
        Assert.Equal(clientId == "" ? [false] : [], TakeWarnings().Select(warning => warning.Contains("secret")));
    }

    [Fact]
    public void A_misspelled_key_is_named_in_a_warning_and_its_value_is_not()
    {
        var settings = Read("""{ "account": { "Staging": { "CLIENTID": "me", "adress": "secret" }, "Production": null }, "sallt": "secret" }""");

        Assert.Equal("me", settings.AccountOf(VantoPlatform.Environment.Staging).ClientId);
        var warnings = TakeWarnings();
        // The first quoted part of a warning is the key. Top-level keys are reported before nested
        // ones; "CLIENTID" passes because case is ignored, and a null account is accepted
        // silently.
        Assert.Equal(["sallt", "adress"], warnings.Select(warning => warning.Split('"')[1]));
        Assert.DoesNotContain("secret", string.Concat(warnings));
    }

    private static ServiceSettings Read(string text)
    {
        var file = Path.Combine(AppFolders.Data, ServiceSettings.FileName);
        File.WriteAllText(file, text);
        return ServiceSettings.Read(file);
    }
}
