/*
 * Sends a support message as a form, with a fresh bug report attached as a file. The constructor
 * starts Post as a routine, which builds the form and hands it to Submit, and that ends the
 * operation by the reply's status. The request bears no authorization header, so it also works for
 * a parent who is not signed in.
 */
using System.Text;
using VantoDebug;

namespace VantoStore;

/// <summary>Sends a parent's message to support, with a bug report.</summary>
public sealed class AccountContactUsOperation : AccountOperation
{
    private const string ReportName = "devicelog.json";

    /// <summary>Starts the request.</summary>
    public AccountContactUsOperation(
        string? senderEmail, string? issueType, string? name, string? notes, IAccountWebServerConfig webServerConfig)
        : base(webServerConfig) => RunOperation(Post(senderEmail, issueType, name, notes));

    /// <summary>
    /// Null becomes an empty text, so the field is still sent.
    /// </summary>
    private static FormSection Text(string field, string? value) => new(field, value?.Trim() ?? "");

    private IEnumerator Post(string? senderEmail, string? issueType, string? name, string? notes)
    {
        var report = BugReporter.Instance.CreateBugReport().ToJsonString();
        List<FormSection> form = [Text("issueType", issueType)];
        if (!string.IsNullOrEmpty(name)) form.Add(Text("name", name));
        form.AddRange(
            Text("senderEmail", senderEmail),
            Text("notes", notes),
            new(ReportName, Encoding.UTF8.GetBytes(report), ReportName, "application/octet-stream"),
            Text("productLine", StorePrefs.Instance.WebService.ConfigProductLine));

        // Set by hand because CreateRequest is not used here, and before LogState, which prints
        // it.
        RequestUrl = $"{Config.AccountApiServerUrl}/account/support/contactus";
        LogState();
        yield return Submit(new(RequestUrl, "POST")
        {
            Body = WebBody.FromForm(form),
            Headers =
            {
                ["Accept"] = AccountWebServerConfig.AcceptHeader,
                ["Accept-Language"] = AccountWebServerConfig.AcceptLanguageHeader,
            },
        });
    }
}
