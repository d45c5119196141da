namespace VantoKinlo.Creator;

/// <summary>What a list has to know of an option before its tile exists.</summary>
public record struct CreatorOptionDetail
{
    [Authored] internal bool m_IsNew;

    /// <summary>Whether the option was released since the previous session.</summary>
    public bool IsNew
    {
        readonly get => m_IsNew;
        set => m_IsNew = value;
    }
}
