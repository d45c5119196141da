namespace VantoLocalization;

/// <summary>The key of a text, and what to show when no table has it.</summary>
public sealed class LocalizedStringDefinition : Asset
{
    [Authored] internal string? m_Key;
    [Authored] internal string? m_DefaultValue;

    /// <summary>What the text is looked up by.</summary>
    public string Key => m_Key ?? "";

    /// <summary>The English text.</summary>
    public string DefaultValue => m_DefaultValue ?? "";
}
