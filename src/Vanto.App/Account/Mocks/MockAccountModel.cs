/*
 * Answers the account model's calls without a network: the preset picked in MockChoice, not the
 * arguments, decides how each operation ends. The base class still does the sign-in test, the
 * caching of the profile and the refresh, against the tokens in MockAccountWebServerConfig. The
 * creation flag, the skip count and the address live in this object alone and start afresh with
 * each model. No preset here is called Complete, the name MockChoice.Create falls back on, so it
 * can make this class only while a preset is picked.
 */
namespace VantoStore;

/// <summary>An account without a service, for developers: each operation ends as <see cref="MockChoice"/> says.</summary>
public sealed class MockAccountModel() : AbstractAccountModel(new MockAccountWebServerConfig())
{
    /// <summary>
    /// Set by the KnownUser preset alone, and the whole answer of HasSharedToken, whatever product
    /// line is asked for.
    /// </summary>
    private bool m_IsKnownUser;

    public override bool IsAccountCreationInProgress { get; set; }

    public override int AccountCreationSkippedCount { get; set; }

    /// <summary>
    /// Held as given, without the base's check of whose address it is. A completed refresh writes
    /// here too, through FetchDataAsync.
    /// </summary>
    public override string? UserEmailAddress { get; set; }

    public override bool HasSharedToken(string? productLine) => m_IsKnownUser;

    /// <summary>
    /// Leaves the tokens as they are, so after AccountReplaceTokens the same parent counts as
    /// signed in.
    /// </summary>
    protected override void ReplaceTokens(string? accessToken, string? refreshToken) { }

    /// <summary>
    /// The pick is looked up at each call, so a changed one takes effect with the next operation.
    /// </summary>
    protected override IAccountCreationOperation CreateAccountCreationOperation(string? emailAddress, string? password) =>
        MockChoice.Create<MockAccountCreationOperation>();

    protected override IAccountOperation CreateAccountResetPasswordOperation(string? emailAddress) =>
        MockChoice.Create<MockAccountResetPasswordOperation>();

    protected override IAccountOperation CreateAccountContactUsOperation(
        string? senderEmail, string? issueType, string? name, string? notes) => MockChoice.Create<MockAccountContactUsOperation>();

    protected override IAccountSignInOperation CreateAccountSignInOperation(string? emailAddress, string? password) =>
        MockChoice.Create<MockAccountSignInOperation>();

    protected override IAccountOperation CreateAccountSignOutOperation() => MockChoice.Create<MockAccountSignOutOperation>();

    /// <summary>
    /// The base keeps this result, so a newly picked preset shows in AccountFetchProfileOperation
    /// only when the kept reading is stale or the access token has changed.
    /// </summary>
    protected override IAccountFetchInfoOperation CreateAccountFetchProfileOperation() =>
        MockChoice.Create<MockAccountFetchInfoOperastion>();

    protected override IAccountChangePasswordOperation CreateAccountChangePasswordOperation() =>
        MockChoice.Create<MockAccountChangePasswordOperation>();

    protected override IAccountChangeEmailOperation CreateAccountChangeEmailOperation() =>
        MockChoice.Create<MockAccountChangeEmailOperation>();

    /// <summary>Each reading makes a new model.</summary>
    public static class Presets
    {
        public static MockAccountModel NoAccount => new();

        /// <summary>
        /// The inner braces assign to the config that the constructor made, so the tokens go
        /// through its setters, and IsUserSignedIn finds an access token.
        /// </summary>
        public static MockAccountModel SignedIn => new()
        {
            WebServerConfig = { AccessToken = MockAccountOperation.Token, RefreshToken = MockAccountOperation.Token },
            UserEmailAddress = MockAccountOperation.Email,
        };

        public static MockAccountModel AccountCreationInProgress => new() { IsAccountCreationInProgress = true };

        public static MockAccountModel KnownUser => new() { m_IsKnownUser = true };
    }
}
