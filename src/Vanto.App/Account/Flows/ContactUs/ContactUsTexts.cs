/*
 * Looks up each text by a key built from a short element name, with the English wording passed
 * along as the default. Fixed texts are properties, while those that depend on a subject or a kind
 * of notes go through two tables and Find. Nothing is cached, so every repaint of the view asks
 * the localization again.
 */
using static VantoStore.AccountContactUsForm;
using static VantoStore.AccountContactUsView;

namespace VantoStore;

/// <summary>The texts of the <see cref="AccountContactUsView"/>, in the player's language.</summary>
internal static class ContactUsTexts
{
    /// <summary>
    /// Holds functions rather than strings, so a text is looked up when asked for and not once when
    /// the class is initialized. A type without an entry, such as AccountDeletion, yields null and
    /// a logged error.
    /// </summary>
    private static readonly Dictionary<IssueType, Func<string>> s_IssueTypeTranslations = new()
    {
        [IssueType.AccountOrSubscription] = () => Get("Subject.Subscription", "My Vanto account or Orbly subscription"),
        [IssueType.DownloadingGames] = () => Get("Subject.Downloading", "Downloading games"),
        [IssueType.MultipleDevices] = () => Get("Subject.MultipleDevices", "Playing on multiple devices"),
        [IssueType.ReportBug] = () => Get("Subject.ReportBug", "Report a bug"),
        [IssueType.GeneralQuestion] = () => Get("Subject.Question", "General question or comment"),
        [IssueType.ParentApp] = () => Get("Subject.ParentApp", "Vanto Parents"),
    };

    private static readonly Dictionary<NotesPlaceholderText, Func<string>> s_FormNotesPlaceholderTranslations = new()
    {
        [NotesPlaceholderText.DescriptionOfProblem] = () => Get("Placeholder.Problem", "description of problem"),
        [NotesPlaceholderText.QuestionOrComment] = () => Get("Placeholder.Comment", "question or comment"),
    };

    public static string Title => Get("Title", "Contact Us");

    public static string SubjectTitle => Get("Subject.Title", "What can we help you with today?");

    public static string FormTitle => Get("Form.Title", "Please fill out the details below");

    public static string Send => Get("Form.SendButton", "Send");

    /// <summary>
    /// The view replaces the bold tags with its highlight colour, so a translation has to keep them
    /// for the words to stand out.
    /// </summary>
    public static string ProblemSent => Get(
        "Form.Submit.Problem", "Thank you! Your message is on its way to our <b>support team</b>. We'll be in touch as soon as possible.");

    public static string QuestionSent => Get("Form.Submit.Comment", "Thank you! Your message is on its way to our <b>support team</b>.");

    /// <summary>The label of a subject; null, with an error, if it has none.</summary>
    public static string? Of(IssueType type) => Find(s_IssueTypeTranslations, type, "issue type", "m_IssueTypeTranslations");

    /// <summary>What the empty notes ask for; null, with an error, if nothing is known.</summary>
    public static string? Of(NotesPlaceholderText kind) =>
        Find(s_FormNotesPlaceholderTranslations, kind, "notes placeholder type", "m_FormNotesPlaceholderTranslations");

    /// <summary>
    /// "Form.SendButton", for example, becomes the key "AccountContactUsView.Form.SendButton.Text".
    /// Changing an element name therefore changes the key that translations are found by.
    /// </summary>
    private static string Get(string element, string english) =>
        VantoLocalization.LocalizationUtil.GetString($"AccountContactUsView.{element}.Text", english);

    /// <summary>
    /// Shared by both tables; the last two parameters serve only the wording of the error.
    /// </summary>
    private static string? Find<T>(Dictionary<T, Func<string>> table, T key, string what, string tableName) where T : struct, Enum
    {
        if (table.TryGetValue(key, out var translate)) return translate();
        Log.Error($"The {what} {key} does not have a corresponding translation set in the {tableName} dictionary.", StoreContext.Store);
        // Callers test for null and then leave the text on screen as it is, so a missing entry
        // does not blank a label.
        return null;
    }
}
