namespace VantoSocialShare;

/// <summary>Takes a share sheet's answer.</summary>
public sealed class SocialShareListenerProxy : IDisposable
{
    /// <summary>Who wants to hear it.</summary>
    public Action<bool>? CompleteAction { get; set; }

    /// <summary>Called by the sheet when it closes.</summary>
    public void OnComplete(bool success) => CompleteAction?.Invoke(success);

    /// <summary>Makes the listener deaf.</summary>
    public void Dispose() => CompleteAction = null;
}
