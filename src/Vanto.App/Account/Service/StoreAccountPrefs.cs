namespace VantoStore;

/// <summary>The limits and links of the account screens.</summary>
public sealed class StoreAccountPrefs
{
    [Authored] internal int m_MaxCreationTroubleConnectingErrorsCount = 2;
    [Authored] internal int m_MaxSignInTroubleConnectingErrorsCount = 5;
    [Authored] internal int m_MaxAccountCreationSkippedCount = 2;
    [Authored] internal string? m_AccountPrivacyPolicyUrl;
    [Authored] internal string? m_AccountTermsOfUseUrl;
    [Authored] internal bool m_EnableAccountMigration;
    [Authored] internal string? m_SingleSignOnProductLine;

    /// <summary>The limit on failed connections while an account is made.</summary>
    public int MaxCreationTroubleConnectingErrorsCount => m_MaxCreationTroubleConnectingErrorsCount;

    /// <summary>The limit on failed connections while signing in.</summary>
    public int MaxSignInTroubleConnectingErrorsCount => m_MaxSignInTroubleConnectingErrorsCount;

    /// <summary>How often making an account may be skipped.</summary>
    public int MaxAccountCreationSkippedCount => m_MaxAccountCreationSkippedCount;

    /// <summary>The link to the privacy policy of accounts.</summary>
    public string? AccountPrivacyPolicyUrl => m_AccountPrivacyPolicyUrl;

    /// <summary>The link to their terms of use.</summary>
    public string? AccountTermsOfUseUrl => m_AccountTermsOfUseUrl;

    /// <summary>Whether players without an account are offered to move to one.</summary>
    public bool EnableAccountMigration => m_EnableAccountMigration;

    /// <summary>The product line whose shared token signs a parent in.</summary>
    public string? SingleSignOnProductLine => m_SingleSignOnProductLine;
}
