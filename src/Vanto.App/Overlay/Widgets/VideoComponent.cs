namespace VantoStore;

/// <summary>Plays the video of the player on its object into an image, and shows a still until the first frames run.</summary>
public sealed class VideoComponent : Component
{
    [Authored] internal CanvasImage? m_VideoImage;
    [Authored] internal CanvasGraphic? m_PreviewImage;
    [Authored] internal int m_VideoWidth = 2448;
    [Authored] internal int m_VideoHeight = 576;
    [Authored] internal uint m_StartingFrame;

    private VideoPlayer? m_VideoPlayer;
    private RenderTarget? m_VideoRenderTexture;

    /// <summary>The image that shows the video.</summary>
    public CanvasImage? VideoImage => m_VideoImage.OrNull();

    /// <summary>The player.</summary>
    public VideoPlayer? VideoPlayer => this.Cached(ref m_VideoPlayer);

    /// <summary>What the player draws into.</summary>
    public RenderTarget VideoRenderTexture => m_VideoRenderTexture ??= new(Math.Max(m_VideoWidth, 1), Math.Max(m_VideoHeight, 1));

    /// <summary>The width over the height.</summary>
    public float VideoSizeRatio => m_VideoHeight == 0 ? 1f : m_VideoWidth / (float)m_VideoHeight;

    /// <summary>Joins player and image, and starts the video unless it is prepared already.</summary>
    public void Repaint()
    {
        if (VideoPlayer is not { } player) return;
        if (VideoImage is { } image) image.Texture = player.TargetTexture = VideoRenderTexture;
        ShowPreview(!player.IsPrepared);
        if (player.IsPrepared) return;

        player.Frame = m_StartingFrame;
        player.Prepared -= OnPrepared;
        player.Prepared += OnPrepared;
        player.Prepare();
    }

    protected override void OnFirstFrame() => Repaint();

    protected override void OnDestroyed() => m_VideoRenderTexture?.Release();

    private void ShowPreview(bool shows) => m_PreviewImage.OrNull()?.Object.SetActive(shows);

    private void OnPrepared(VideoPlayer player)
    {
        player.Pause();
        StartRoutine(Begin(player));
    }

    private IEnumerator Begin(VideoPlayer player)
    {
        yield return Wait.EndOfFrame;
        player.Play();
        yield return Wait.EndOfFrame;
        ShowPreview(false);
    }
}
