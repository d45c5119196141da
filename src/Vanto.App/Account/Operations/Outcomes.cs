namespace VantoStore;

/// <summary>How far a call of the account service has come.</summary>
public enum AccountOperationState { Unknown = 0, Running = 1, Complete = 2, Error = 3 }

/// <summary>Why it failed; with <c>RequestError</c> the operation has an error of its own.</summary>
public enum AccountOperationError
{
    None = 0,
    Unknown = 1,
    AuthorizationFailed = 2,
    ResponseParsingFailed = 3,
    RequestError = 4,
    Cancelled = 5,
}

/// <summary>Why the service refused a sign-in.</summary>
public enum AccountSignInOperationError { None = 0, WrongInformation = 1, InputValidationError = 2 }

/// <summary>Why it refused to make an account.</summary>
public enum AccountCreationOperationError { None = 0, EmailAlreadyExists = 1, InputValidationError = 2 }

/// <summary>Why it refused another app's token.</summary>
public enum AccountSingleSignOnOperationError { None = 0, BadToken = 1, WrongInformation = 2, InputValidationError = 3 }

/// <summary>Whether an account has ever signed in to a product line.</summary>
public enum ProductLineSignInStatus { Unknown = 0, HasSignedIn = 1, HasNeverSignedIn = 2 }
