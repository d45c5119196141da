using System.IO;

namespace Engine;

/// <summary>Brings a version of a bundle into the <see cref="BundleCache"/> unless it is there, and opens it.</summary>
public sealed class BundleDownload : IWaitable, IDisposable
{
    private static readonly PerRun<(float StallSeconds, long Bytes)> s_Limits = new(() => (30f, 512L * 1024 * 1024));

    private readonly IEnumerator m_Steps;
    private readonly Action m_Step;

    private WebCall? m_Call;
    private Loading<ContentBundle>? m_Opening;
    private string? m_Aside;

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

    /// <summary>How long a host may stay silent, and how much it may send, before a download gives up.</summary>
    public static ref (float StallSeconds, long Bytes) Limits => ref s_Limits.Value;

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

        // The transfer clears up after itself, but it may just have ended.
        if (m_Aside is not null) BundleCache.Discard(m_Aside);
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

        var aside = m_Aside = BundleCache.AsideFor(file);
        m_Call = new(address) { ReplyFile = aside, ReplyLimit = Limits.Bytes, StallSeconds = Limits.StallSeconds };
        for (m_Call.Send(); !m_Call.IsDone;) yield return null;
        if ((Error = m_Call.Error) is not null) yield break;

        m_Aside = null;
        for (m_Opening = ContentBundle.OpenAsync(file, () => BundleCache.Admit(aside, file, crc)); !m_Opening.IsDone;) yield return null;
        (Bundle, Error) = (m_Opening.Result, m_Opening.Error);
    }
}
