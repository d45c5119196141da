namespace VantoStore;

/// <summary>The settings of the share prompt.</summary>
public sealed class SocialSharePrefs
{
    [Authored] internal bool m_IsShareInviteGenerationEnabled = true;
    [Authored] internal string? m_DefaultShareInviteUrl;

    /// <summary>Whether each invitation gets a link of its own.</summary>
    public bool IsShareInviteGenerationEnabled => m_IsShareInviteGenerationEnabled;

    /// <summary>The link that is shared otherwise.</summary>
    public string? DefaultShareInviteUrl => m_DefaultShareInviteUrl;
}
