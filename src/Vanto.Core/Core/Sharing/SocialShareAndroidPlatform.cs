namespace VantoSocialShare;

/// <summary>Shares through a sheet that answers later. One share at a time: a new one silences the one before.</summary>
/// <param name="openSheet">Shows the sheet for a link and a text, and tells the listener how it went.</param>
public sealed class SocialShareAndroidPlatform(Action<string, string?, SocialShareListenerProxy> openSheet) : ISocialSharePlatform
{
    private SocialShareListenerProxy? m_ShareListener;

    public void SocialShare(string url, string? text, Action<bool>? completionHandler = null)
    {
        m_ShareListener?.Dispose();
        var listener = m_ShareListener = new();
        listener.CompleteAction = success =>
        {
            // Let go first: the completion may begin the next share.
            listener.Dispose();
            m_ShareListener = null;
            completionHandler?.Invoke(success);
        };
        openSheet(url, text, listener);
    }
}
