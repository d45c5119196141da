namespace VantoStore;

/// <summary>What the forms for writing to support have in common.</summary>
public static class AccountContactUsForm
{
    /// <summary>What a message is about. The name goes to the service and into analytics.</summary>
    public enum IssueType
    {
        AccountOrSubscription = 0,
        DownloadingGames = 1,
        MultipleDevices = 2,
        ReportBug = 3,
        GeneralQuestion = 4,
        ParentApp = 5,
        AccountDeletion = 6,
    }

    /// <summary>Where the view opens: at the subjects, at the form of one, or at the thanks.</summary>
    public enum ForceOpenView { None = 0, Form = 1, Result = 2 }
}
