namespace VantoUI;

/// <summary>Keeps a rectangle that fills its canvas inside the part of the screen that nothing covers.</summary>
public sealed class SafeAreaCanvasResizer : Component
{
    [Authored] internal CanvasRect? m_RootRectTransform;

    private Canvas? m_Canvas;
    private bool m_IsInitialized;
    private bool m_IsFitted;

    /// <summary>The root's lower left anchor as it was first found.</summary>
    public Vector2 StartingAnchorMin { get; private set; }

    /// <summary>The root's upper right anchor as it was first found.</summary>
    public Vector2 StartingAnchorMax { get; private set; }

    /// <summary>The canvas on the object or above it; an error is logged each time there is none.</summary>
    public Canvas? Canvas
    {
        get
        {
            if (this.CachedInParents(ref m_Canvas) is null)
                Log.Error("Failed to find Canvas that was attached or attached to the parent.", this);
            return m_Canvas;
        }
    }

    /// <summary>Remembers the root's anchors, the first time only.</summary>
    public void Initialize()
    {
        if (m_IsInitialized) return;
        m_IsInitialized = true;
        if (m_RootRectTransform.OrNull() is { } root) (StartingAnchorMin, StartingAnchorMax) = (root.AnchorMin, root.AnchorMax);
    }

    /// <summary>Anchors the root to the safe area, and again whenever the window is resized.</summary>
    public void ResizeRootToSafeArea()
    {
        Initialize();
        if (m_RootRectTransform.OrNull() is not { } root || Canvas is not { } canvas) return;
        var pixels = canvas.PixelRect.Size;
        root.AnchorMin = Display.SafeArea.Min / pixels;
        root.AnchorMax = Display.SafeArea.Max / pixels;
        m_IsFitted = true;
    }

    /// <summary>Gives the root its first anchors back.</summary>
    public void ResetRootToNotUseSafeArea()
    {
        Initialize();
        m_IsFitted = false;
        if (m_RootRectTransform.OrNull() is { } root) (root.AnchorMin, root.AnchorMax) = (StartingAnchorMin, StartingAnchorMax);
    }

    protected override void OnCreated() => Display.Resized += FollowWindow;

    protected override void OnFirstFrame() => ResizeRootToSafeArea();

    protected override void OnDestroyed() => Display.Resized -= FollowWindow;

    private void FollowWindow()
    {
        if (m_IsFitted) ResizeRootToSafeArea();
    }
}
