namespace VantoStore.Accounts.Utils;

/// <summary>The last part of a <see cref="WebToken"/>.</summary>
public sealed class WebTokenSignature(string signature)
{
    /// <summary>The part as it came, still encoded.</summary>
    public string Signature { get; set; } = signature;
}
