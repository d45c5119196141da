namespace VantoStore;

/// <summary>Tries the sign-in that another of the maker's apps has shared.</summary>
public sealed class AccountSingleSignOnDataCoordinator
{
    /// <summary>What came of it. No record, whose text form would put the tokens into a log.</summary>
    public struct Status
    {
        /// <summary>Whether all of the rest is there.</summary>
        public bool IsValid;

        /// <summary>The account's e-mail address.</summary>
        public string? EmailAddress;

        /// <summary>The access token that was issued.</summary>
        public string? AccessToken;

        /// <summary>The refresh token that was issued.</summary>
        public string? RefreshToken;
    }
}
