using VantoTouch;

namespace VantoDrawing;

/// <summary>Takes every touch that it is offered, and passes those that may draw to a tool.</summary>
public sealed class DrawingController : Component, ISingleTouchObserver
{
    [Authored] internal int m_Priority;
    [Authored] internal DrawingControllerRenderMode m_RenderMode = DrawingControllerRenderMode.AfterUpdate;
    [Authored] internal bool m_SwallowTouches = true;
    [Authored] internal DrawingSurface? m_Surface;

    private readonly List<Touch> m_Touches = [];
    private IDrawingTool? m_Tool;

    /// <summary>Raised when a touch starts to draw and no other does.</summary>
    public event Action<DrawingController>? DrawingBegan;

    /// <summary>Raised when a touch ends and none is drawing, also if it never drew itself.</summary>
    public event Action<DrawingController>? DrawingEnded;

    /// <summary>Says, if it is set, whether a touch may start to draw; a refused one is asked about again as it moves.</summary>
    public Predicate<Touch>? IsAllowedToDrawWithTouch { get; set; }

    /// <summary>The rank among the observers of touches.</summary>
    public int Priority => m_Priority;

    /// <summary>When the tool draws.</summary>
    public DrawingControllerRenderMode RenderMode => m_RenderMode;

    /// <summary>Whether lower observers are kept from the touches.</summary>
    public bool SwallowTouches => m_SwallowTouches;

    /// <summary>What is drawn on; unless authored, the first on this object or below.</summary>
    public DrawingSurface? Surface => this.CachedInChildren(ref m_Surface);

    /// <summary>What draws; unless set, the first on this object or below.</summary>
    public IDrawingTool? Tool { get => this.CachedInChildren(ref m_Tool); set => m_Tool = value; }

    /// <summary>The touches that are drawing.</summary>
    public IReadOnlyList<Touch> Touches => m_Touches;

    /// <summary>Has the tool draw what is new.</summary>
    public void Render()
    {
        if (Surface is { } surface) Tool?.OnRender(surface);
    }

    public bool OnTouchBegan(Touch touch)
    {
        OnTouchMoved(touch);
        return true;
    }

    public void OnTouchMoved(Touch touch)
    {
        var isDrawing = m_Touches.Contains(touch);
        if (!isDrawing && IsAllowedToDrawWithTouch?.Invoke(touch) == false) return;
        if (Surface is not { } surface || Tool is not { } tool) return;
        if (isDrawing)
        {
            tool.OnTouchMoved(surface, touch);
            return;
        }

        m_Touches.Add(touch);
        if (m_Touches.Count == 1) DrawingBegan?.Invoke(this);

        // A listener may have changed the tool, or switched the controller off.
        if (m_Touches.Contains(touch)) Tool?.OnTouchBegan(surface, touch);
    }

    public void OnTouchEnded(Touch touch)
    {
        if (m_Touches.Contains(touch) && Surface is { } surface) Tool?.OnTouchEnded(surface, touch);
        m_Touches.Remove(touch);
        if (m_Touches.Count == 0) DrawingEnded?.Invoke(this);
    }

    public void OnTouchCancelled(Touch touch) => OnTouchEnded(touch);

    protected override void OnEnabled()
    {
        TouchDispatcher.Instance?.Add(this, m_Priority, m_SwallowTouches);
        Camera.DrewScene += OnDrewScene;
    }

    protected override void OnAfterUpdate()
    {
        if (m_RenderMode == DrawingControllerRenderMode.AfterUpdate) Render();
    }

    protected override void OnDisabled()
    {
        Camera.DrewScene -= OnDrewScene;
        foreach (var touch in m_Touches.ToArray()) OnTouchEnded(touch);
        TouchDispatcher.Instance?.Remove(this);
    }

    private void OnDrewScene(Camera camera)
    {
        if (m_RenderMode == DrawingControllerRenderMode.AfterObjectsRendered) Render();
    }
}
