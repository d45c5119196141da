using System.IO;
using VantoPlatform;

namespace Tests.Core;

public sealed class ServiceSettingsTests : GameTest
{
    [Theory]
    [InlineData("""{ "account": { "Staging": { "clientId": "me" } }, "salt": "secret" }""", "me")]
    [InlineData("""{ "account": { "Staging": { "clientId": "me" } }, "salt": secret }""", "")]
    [InlineData("""{ "account": { "Staging": { "clientId": null } } }""", "")]
    public void A_file_is_read_whole_or_costs_a_warning_that_quotes_nothing(string text, string clientId)
    {
        var file = Path.Combine(AppFolders.Data, ServiceSettings.FileName);
        File.WriteAllText(file, text);

        var settings = ServiceSettings.Read(file);

        Assert.Equal(clientId, settings.AccountOf(VantoPlatform.Environment.Staging).ClientId);
        Assert.Equal("", settings.AccountOf(VantoPlatform.Environment.Production).Address);
        Assert.Equal(clientId == "" ? [false] : [], TakeWarnings().Select(warning => warning.Contains("secret")));
    }
}
