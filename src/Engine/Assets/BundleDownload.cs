using System.IO;

namespace Engine;

/// <summary>Brings a version of a bundle into the <see cref="BundleCache"/> unless it is there, and opens it.</summary>
public sealed class BundleDownload : IWaitable, IDisposable
{
    private readonly IEnumerator m_Steps;
    private readonly Action m_Step;

    private WebCall? m_Call;
    private Loading<ContentBundle>? m_Opening;

    /// <summary>Begins the work.</summary>
    /// <param name="address">Where the bundle is fetched from if the cache does not have it.</param>
    /// <param name="name">The bundle's name.</param>
    /// <param name="hash">Its version.</param>
    /// <param name="crc">What <see cref="BundleCache.CrcOf"/> gives for it; 0 if that is not known.</param>
    public BundleDownload(string address, string name, ContentHash hash, uint crc)
    {
        (m_Steps, m_Step) = (Run(address, name, hash, crc), Step);
        Step();
    }

    /// <summary>Whether the work has ended, well or badly.</summary>
    public bool IsDone { get; private set; }

    public bool KeepWaiting => !IsDone;

    /// <summary>From 0 to 1.</summary>
    public float Progress => IsDone ? 1f : 0.9f * (m_Call?.Progress ?? 0f);

    /// <summary>The request, if one had to be sent.</summary>
    public WebCall? Call => m_Call;

    /// <summary>The loaded bundle, which its taker has to unload, also if only the download was wanted.</summary>
    public ContentBundle? Bundle { get; private set; }

    /// <summary>Why the work failed, if it did.</summary>
    public string? Error { get; private set; }

    /// <summary>Breaks the work off if it has not ended.</summary>
    public void Dispose()
    {
        if (IsDone) return;
        (IsDone, Error) = (true, "Request aborted");
        m_Call?.Dispose();
        m_Opening?.Abandon(static bundle => bundle.Unload());
    }

    private void Step()
    {
        try
        {
            if (!IsDone && m_Steps.MoveNext()) GameLoop.Post(m_Step);
            else IsDone = true;
        }
        catch (ContentException exception)
        {
            (IsDone, Error) = (true, exception.Message);
        }
    }

    private IEnumerator Run(string address, string name, ContentHash hash, uint crc)
    {
        var file = BundleCache.FileOf(name, hash);

        // A cached copy that was damaged on the disk is fetched again, and not failed on for ever.
        if (File.Exists(file))
        {
            for (m_Opening = ContentBundle.OpenAsync(file); !m_Opening.IsDone;) yield return null;
            if ((Bundle = m_Opening.Result) is not null) yield break;
        }

        for (m_Call = new WebCall(address).Send(); !m_Call.IsDone;) yield return null;
        if ((Error = m_Call.Error) is not null) yield break;

        var bytes = m_Call.Bytes;
        for (m_Opening = ContentBundle.OpenAsync(file, () => BundleCache.Write(file, crc, bytes)); !m_Opening.IsDone;) yield return null;
        (Bundle, Error) = (m_Opening.Result, m_Opening.Error);
    }
}
