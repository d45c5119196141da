namespace VantoStore;

/// <summary>Signing in.</summary>
public interface IAccountSignInOperation : IAccountOperation
{
    /// <summary>Why the service refused.</summary>
    AccountSignInOperationError RequestError { get; }

    /// <summary>What it said about input that it did not like.</summary>
    string? ErrorResponseText { get; }
}

/// <summary>Making an account.</summary>
public interface IAccountCreationOperation : IAccountOperation
{
    /// <summary>Why the service refused.</summary>
    AccountCreationOperationError RequestError { get; }

    /// <summary>What it said about input that it did not like.</summary>
    string? ErrorResponseText { get; }
}

/// <summary>Signing in with another app's token.</summary>
public interface IAccountSingleSignOnOperation : IAccountOperation
{
    /// <summary>Why the service refused.</summary>
    AccountSingleSignOnOperationError RequestError { get; }

    /// <summary>What it said about input that it did not like.</summary>
    string? ErrorResponseText { get; }
}

/// <summary>Reading the profile.</summary>
public interface IAccountFetchInfoOperation : IAccountOperation
{
    /// <summary>The account's identifier.</summary>
    string? AccountId { get; }

    /// <summary>Its e-mail address.</summary>
    string? EmailAddress { get; }
}

/// <summary>Asking for the page on which the e-mail address is changed.</summary>
public interface IAccountChangeEmailOperation : IAccountOperation
{
    /// <summary>The link. It holds a one-time code, so keep it out of the log.</summary>
    string? ChangeEmailUrl { get; }
}

/// <summary>Asking for the page on which the password is changed.</summary>
public interface IAccountChangePasswordOperation : IAccountOperation
{
    /// <summary>The link. It holds a one-time code, so keep it out of the log.</summary>
    string? ChangePasswordUrl { get; }
}

/// <summary>Asking whether the account knows a product line.</summary>
public interface IProductLineSignInStatusOperation : IAccountOperation
{
    /// <summary>The answer.</summary>
    ProductLineSignInStatus ProductLineSignInStatus { get; }
}
