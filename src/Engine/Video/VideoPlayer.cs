using System.Threading.Tasks;

namespace Engine;

/// <summary>Plays a clip into a render target. A worker reads one frame ahead; a late frame slows the film, never the game.</summary>
public sealed class VideoPlayer : Component
{
    [Authored] private VideoClip? m_Clip;
    [Authored] private bool m_Loops = true;

    private readonly Texture m_Picture = new() { IsPremultiplied = true };
    private VideoDecoder? m_Decoder;
    private Task<bool>? m_Reading;
    private long m_Frame;
    private bool m_Seeks;
    private float m_SecondsLeft;

    /// <summary>Raised when the first frame stands in the target. For a clip that cannot be read, an error is logged instead.</summary>
    public event Action<VideoPlayer>? Prepared;

    /// <summary>The film; setting it stops the player, which then has to be prepared again.</summary>
    public VideoClip? Clip
    {
        get => m_Clip.OrNull();
        set
        {
            Close();
            m_Clip = value;
        }
    }

    /// <summary>Whether the film begins again at its end, rather than stop there.</summary>
    public bool Loops { get => m_Loops; set => m_Loops = value; }

    /// <summary>What the frames are stretched over.</summary>
    public RenderTarget? TargetTexture { get; set; }

    /// <summary>The frame that shows; one that is set shows as soon as it has been read.</summary>
    public long Frame { get => m_Frame; set => (m_Frame, m_Seeks) = (value, true); }

    /// <summary>Whether a frame has been read.</summary>
    public bool IsPrepared { get; private set; }

    /// <summary>Whether the film runs, or will once it is prepared.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Starts reading the clip, unless that has been done.</summary>
    public void Prepare()
    {
        if (m_Decoder is null && Clip is { } clip) Read(m_Decoder = new(clip), m_Frame);
    }

    /// <summary>Lets the film run, and prepares it first if need be.</summary>
    public void Play()
    {
        Prepare();
        IsPlaying = m_Decoder is not null;
    }

    /// <summary>Holds the frame that shows.</summary>
    public void Pause() => IsPlaying = false;

    protected override void OnFrame()
    {
        if (m_Decoder is not { } decoder) return;
        if (IsPlaying) m_SecondsLeft -= FrameClock.Delta;

        // Headless frames would outrun the worker.
        if (m_Reading is not { } reading || !(reading.IsCompleted || Host.IsSandboxed)) return;
        if (!reading.Result)
        {
            Log.Error($"The video \"{m_Clip?.Name}\" cannot be read.", this);
            Close();
        }
        else if (m_Seeks)
        {
            Read(decoder, m_Frame);
        }
        else if (m_SecondsLeft <= 0f)
        {
            Show(decoder);
        }
    }

    protected override void OnDestroyed()
    {
        Close();
        m_Picture.Release();
    }

    private void Read(VideoDecoder decoder, long frame)
    {
        (m_Seeks, m_SecondsLeft) = (false, 0f);
        m_Reading = Task.Run(() => decoder.Read(frame));
    }

    private void Show(VideoDecoder decoder)
    {
        // What this frame is late by comes off its own time, so that the film keeps its pace.
        var seconds = decoder.Seconds + MathF.Max(m_SecondsLeft, -decoder.Seconds / 2f);
        decoder.CopyTo(m_Picture);
        if (TargetTexture.IsAlive()) Painter.Blit(m_Picture, TargetTexture);

        m_Frame = decoder.Frame;
        IsPlaying &= m_Loops || m_Frame + 1 < decoder.FrameCount;
        Read(decoder, (m_Frame + 1) % decoder.FrameCount);
        m_SecondsLeft = seconds;
        if (IsPrepared) return;
        IsPrepared = true;
        Guarded.Run(Prepared, this);
    }

    private void Close()
    {
        var decoder = m_Decoder;
        m_Reading?.ContinueWith(_ => decoder?.Dispose(), TaskScheduler.Default);
        (m_Decoder, m_Reading) = (null, null);
        IsPrepared = IsPlaying = false;
    }
}
