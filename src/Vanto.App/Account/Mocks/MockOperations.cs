/*
 * Plays out the ends that account operations can have, one class for each kind of operation.
 * MockChoice finds the outcomes by reflection, as public properties of a nested class called
 * Presets, and stores the picked one by name. Reading such a property starts the operation:
 * Endless leaves it to its time limit, while Ending ends it after a delay and then applies the
 * effect given here, in the same callback. Effects that write to Config change tokens under keys
 * that the mocks share, which is how a sign-in here reaches the model.
 */
using static VantoStore.AccountOperationError;

namespace VantoStore;

// Each reading of a preset starts a new operation.
public sealed class MockAccountSignInOperation : MockAccountOperation, IAccountSignInOperation
{
    public AccountSignInOperationError RequestError { get; set; }

    /// <summary>
    /// No preset fills this, so it stays null unless a caller sets it.
    /// </summary>
    public string? ErrorResponseText { get; set; }

    /// <summary>
    /// Writes null over both tokens besides noting the reason, so that those of an earlier sign-in
    /// do not outlast a refused one.
    /// </summary>
    private void Refuse(AccountSignInOperationError reason)
    {
        RequestError = reason;
        (Config.AccessToken, Config.RefreshToken) = (null, null);
    }

    public static class Presets
    {
        /// <summary>
        /// Has no effect to apply, so the tokens stay as they were before the attempt.
        /// </summary>
        public static MockAccountSignInOperation TimeOut => Endless<MockAccountSignInOperation>();

        /// <summary>
        /// The error needs its type name: RequestError alone would mean this class's own property,
        /// which hides the name brought in by the using.
        /// </summary>
        public static MockAccountSignInOperation WrongInformation => Ending<MockAccountSignInOperation>(
            AccountOperationError.RequestError, it => it.Refuse(AccountSignInOperationError.WrongInformation));

        /// <summary>
        /// The failure is told by the general error Unknown, so the sign-in reason is None. That
        /// None is written in full because the bare name means AccountOperationError.None.
        /// </summary>
        public static MockAccountSignInOperation UnknownError => Ending<MockAccountSignInOperation>(
            Unknown, it => it.Refuse(AccountSignInOperationError.None));

        /// <summary>
        /// Writing both tokens makes the model's IsUserSignedIn true. If there was no access token
        /// before, the change to "valid" also makes the model drop its kept profile reading.
        /// </summary>
        public static MockAccountSignInOperation Complete => Ending<MockAccountSignInOperation>(
            None, it => (it.Config.AccessToken, it.Config.RefreshToken) = (Token, Token));
    }
}

public sealed class MockAccountCreationOperation : MockAccountOperation, IAccountCreationOperation
{
    public AccountCreationOperationError RequestError { get; set; }

    public string? ErrorResponseText { get; set; }

    public static class Presets
    {
        public static MockAccountCreationOperation TimeOut => Endless<MockAccountCreationOperation>();

        /// <summary>
        /// Gives the reason and clears the access token in one assignment, so nobody counts as
        /// signed in after a refused creation.
        /// </summary>
        public static MockAccountCreationOperation EmailAlreadyExists => Ending<MockAccountCreationOperation>(
            AccountOperationError.RequestError, it =>
                (it.RequestError, it.Config.AccessToken) = (AccountCreationOperationError.EmailAlreadyExists, null));

        /// <summary>
        /// Leaves RequestError at its default, as the service gave no reason that a form could
        /// show.
        /// </summary>
        public static MockAccountCreationOperation UnknownError => Ending<MockAccountCreationOperation>(
            Unknown, it => it.Config.AccessToken = null);

        /// <summary>
        /// Sets the access token, which is all that IsUserSignedIn looks at, so a new account is
        /// signed in at once.
        /// </summary>
        public static MockAccountCreationOperation Complete => Ending<MockAccountCreationOperation>(
            None, it => it.Config.AccessToken = Token);
    }
}

public sealed class MockAccountSignOutOperation : MockAccountOperation
{
    public static class Presets
    {
        public static MockAccountSignOutOperation TimeOut => Endless<MockAccountSignOutOperation>();

        /// <summary>
        /// Keeps the access token, so the model still reports a parent as signed in, although
        /// AccountSignOutCoordinator goes on to OnComplete all the same.
        /// </summary>
        public static MockAccountSignOutOperation UnknownError => Ending<MockAccountSignOutOperation>(Unknown);

        /// <summary>
        /// Clears the access token, the one that IsUserSignedIn tests.
        /// </summary>
        public static MockAccountSignOutOperation Complete => Ending<MockAccountSignOutOperation>(
            None, it => it.Config.AccessToken = null);
    }
}

public sealed class MockAccountResetPasswordOperation : MockAccountOperation
{
    public static class Presets
    {
        public static MockAccountResetPasswordOperation TimeOut => Endless<MockAccountResetPasswordOperation>();

        public static MockAccountResetPasswordOperation UnknownError => Ending<MockAccountResetPasswordOperation>(Unknown);

        /// <summary>
        /// Passes no effect: the state and the error are all that a caller gets from this
        /// operation.
        /// </summary>
        public static MockAccountResetPasswordOperation Complete => Ending<MockAccountResetPasswordOperation>(None);
    }
}

public sealed class MockAccountContactUsOperation : MockAccountOperation
{
    public static class Presets
    {
        public static MockAccountContactUsOperation TimeOut => Endless<MockAccountContactUsOperation>();

        public static MockAccountContactUsOperation UnknownError => Ending<MockAccountContactUsOperation>(Unknown);

        /// <summary>
        /// As with the password reset, nothing but the state and the error tells the caller how it
        /// went.
        /// </summary>
        public static MockAccountContactUsOperation Complete => Ending<MockAccountContactUsOperation>(None);
    }
}

/// <summary>
/// MockChoice stores picks under the class name exactly as spelled here, so renaming the class
/// loses a pick that is already kept.
/// </summary>
public sealed class MockAccountFetchInfoOperastion : MockAccountOperation, IAccountFetchInfoOperation
{
    public string? AccountId { get; set; }

    public string? EmailAddress { get; set; }

    public static class Presets
    {
        public static MockAccountFetchInfoOperastion TimeOut => Endless<MockAccountFetchInfoOperastion>();

        /// <summary>
        /// Leaves EmailAddress null, and FetchDataAsync then keeps the address that it had stored.
        /// </summary>
        public static MockAccountFetchInfoOperastion UnknownError => Ending<MockAccountFetchInfoOperastion>(Unknown);

        /// <summary>
        /// The address is what FetchDataAsync goes on to store. The model's own AccountId does not
        /// come from here, but from the access token.
        /// </summary>
        public static MockAccountFetchInfoOperastion Complete => Ending<MockAccountFetchInfoOperastion>(
            None, it => (it.EmailAddress, it.AccountId) = (Email, "MOCKACCOUNTID"));
    }
}

public sealed class MockAccountChangeEmailOperation : MockAccountOperation, IAccountChangeEmailOperation
{
    public string? ChangeEmailUrl { get; set; }

    /// <summary>
    /// No preset fills either token, so a caller must be ready for null even after Complete.
    /// </summary>
    public string? AccessToken { get; set; }

    public string? RefreshToken { get; set; }

    public static class Presets
    {
        public static MockAccountChangeEmailOperation TimeOut => Endless<MockAccountChangeEmailOperation>();

        public static MockAccountChangeEmailOperation UnknownError => Ending<MockAccountChangeEmailOperation>(Unknown);

        /// <summary>
        /// The URL is built only on this outcome, so it is null after a failure or a timeout.
        /// </summary>
        public static MockAccountChangeEmailOperation Complete => Ending<MockAccountChangeEmailOperation>(
            None, it => it.ChangeEmailUrl = $"{it.Config.AccountApiServerUrl}/account/changeemail/");
    }
}

public sealed class MockAccountChangePasswordOperation : MockAccountOperation, IAccountChangePasswordOperation
{
    public string? ChangePasswordUrl { get; set; }

    public static class Presets
    {
        public static MockAccountChangePasswordOperation TimeOut => Endless<MockAccountChangePasswordOperation>();

        public static MockAccountChangePasswordOperation UnknownError => Ending<MockAccountChangePasswordOperation>(Unknown);

        /// <summary>
        /// Sets the URL once the operation has ended, so it must be read after waiting and not
        /// straight after the preset.
        /// </summary>
        public static MockAccountChangePasswordOperation Complete => Ending<MockAccountChangePasswordOperation>(
            None, it => it.ChangePasswordUrl = $"{it.Config.AccountApiServerUrl}/account/changepassword/");
    }
}

/// <summary>
/// None of its presets is called Complete, so without a stored pick MockChoice.Create would find no
/// match and throw.
/// </summary>
public sealed class MockProductLineSignInStatusOperation : MockAccountOperation, IProductLineSignInStatusOperation
{
    public string? ProductLine { get; set; }

    public ProductLineSignInStatus ProductLineSignInStatus { get; set; }

    public static class Presets
    {
        /// <summary>
        /// Each preset here ends without an error and they differ in the status, so Unknown is an
        /// answer and not a failure.
        /// </summary>
        public static MockProductLineSignInStatusOperation UnknownPreset => Ending<MockProductLineSignInStatusOperation>(
            None, it => it.ProductLineSignInStatus = ProductLineSignInStatus.Unknown);

        public static MockProductLineSignInStatusOperation HasNeverSignedInPreset => Ending<MockProductLineSignInStatusOperation>(
            None, it => it.ProductLineSignInStatus = ProductLineSignInStatus.HasNeverSignedIn);

        /// <summary>
        /// The last argument replaces the delay that Ending takes by default, so this outcome is
        /// timed by StoreTaskRunner instead of WebServiceTaskRunner.
        /// </summary>
        public static MockProductLineSignInStatusOperation HasSignedInPreset => Ending<MockProductLineSignInStatusOperation>(
            None, it => it.ProductLineSignInStatus = ProductLineSignInStatus.HasSignedIn, StoreTaskRunner.Delay);
    }
}
