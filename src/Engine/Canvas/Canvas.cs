namespace Engine;

/// <summary>
/// Lays out and draws the graphics below it, parents first and siblings in their order. A canvas inside another is a part of
/// that one: it can only hide its branch, keep it from taking presses, and decide on <see cref="SnapsToPixels"/>.
/// </summary>
[Requires(typeof(CanvasRect))]
public sealed class Canvas : Drawable
{
    [Authored] private CanvasMode m_Mode;
    [Authored] private Camera? m_Camera;
    [Authored] private float m_Distance = 10f;
    [Authored] private Vector2 m_DesignSize;
    [Authored] private bool m_SnapsToPixels = true;

    private readonly List<CanvasGraphic> m_Graphics = [];
    private readonly List<CanvasRect> m_Rects = [];

    private CanvasRect? m_Area;
    private long m_CollectedAt = -1;
    private string? m_Language;

    /// <summary>Where the canvas is shown; an inner one answers for the outermost.</summary>
    public CanvasMode Mode { get => Root.m_Mode; set => m_Mode = value; }

    /// <summary>The camera that it stands in front of, or through which it is pressed in the scene; none for an overlay.</summary>
    public Camera? Camera
    {
        get => Root switch
        {
            { m_Mode: CanvasMode.Camera } root => root.m_Camera.OrNull(),
            { m_Mode: CanvasMode.Scene } root => root.m_Camera.OrNull() ?? Camera.Main,
            _ => null,
        };
        set => m_Camera = value;
    }

    /// <summary>How far in front of its camera the canvas stands.</summary>
    public float Distance { get => m_Distance; set => m_Distance = value; }

    /// <summary>The size in canvas units that just fits the screen, whose longer side shows more; zero makes a unit a pixel.</summary>
    public Vector2 DesignSize { get => m_DesignSize; set => m_DesignSize = value; }

    /// <summary>Whether texts sit on whole pixels, which is sharper at rest and less smooth in slow motion.</summary>
    public bool SnapsToPixels { get => m_SnapsToPixels; set => m_SnapsToPixels = value; }

    /// <summary>The outermost canvas around this one, or this one itself.</summary>
    public Canvas Root => Transform.Parent?.Object.GetInParents<Canvas>()?.Root ?? this;

    /// <summary>The rectangle of the canvas; where it fills a screen, that decides its size.</summary>
    public CanvasRect Area => this.Cached(ref m_Area) ?? (m_Area = Object.Add<CanvasRect>());

    /// <summary>The part of the screen that the canvas can show on, in pixels.</summary>
    public Rect PixelRect => Camera?.PixelRect ?? new(default, Display.Size);

    /// <summary>The pixels to a canvas unit; 1 in the scene, where the cameras decide that.</summary>
    public float ScaleFactor
    {
        get
        {
            if (Root is not { m_Mode: not CanvasMode.Scene, m_DesignSize: { X: > 0f, Y: > 0f } design }) return 1f;
            var factors = Vector2.Max(PixelRect.Size, Vector2.One) / design;
            return MathF.Min(factors.X, factors.Y);
        }
    }

    public override Box3 Bounds => Area.Refresh().SceneBox();

    public override bool IsOverlay => m_Mode != CanvasMode.Scene && Root == this && Camera is null;

    /// <summary>Whether anything that the layout depends on has changed; only the outermost canvas is told.</summary>
    internal bool IsLayoutDirty { get; set; }

    /// <summary>The pixel at which a scene point on this canvas shows.</summary>
    public Vector2 SceneToScreen(Vector3 point) => (Camera?.SceneToScreen(point) ?? point).XY();

    /// <summary>The scene point under a pixel; only its x and y mean anything.</summary>
    public Vector3 ScreenToScene(Vector2 pixel) => Camera?.ScreenToScene(pixel) ?? pixel.WithZ(0f);

    /// <summary>Brings size, layout and geometry of the whole canvas up to date now, as happens anyway before it is drawn.</summary>
    public void RebuildNow()
    {
        if (Root is { IsOn: true } root) root.Rebuild();
    }

    /// <summary>Graphics may hang over the edge, so a canvas in the scene is seen from wherever its plane is.</summary>
    internal override bool TryGetReach(out Box3 reach)
    {
        reach = new(Transform.Position, new(1e6f, 1e6f, 0f));
        return Root == this;
    }

    protected override void OnDraw()
    {
        if (m_Mode == CanvasMode.Scene || IsOverlay || Camera.Current == m_Camera) CanvasBranch.Whole.Draw(Object);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Stage.Current.Preparing += Rebuild;
        if (Root == this) FitToScreen();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Stage.Current.Preparing -= Rebuild;
    }

    private void FitToScreen()
    {
        if (m_Mode == CanvasMode.Scene) return;

        var (area, pixels, camera) = (Area, PixelRect, Camera);
        var factor = ScaleFactor;
        area.AnchorMin = area.AnchorMax = area.Pivot = new(0.5f);
        area.SizeDelta = pixels.Size / factor;
        if (camera is null)
        {
            SetScenePose(pixels.Center.WithZ(0f), Quaternion.Identity, factor);
            return;
        }

        // The camera may hang under the canvas, which would then chase it for ever.
        var (eye, turn) = (camera.Transform.Position, camera.Transform.Rotation);
        SetScenePose(eye + turn.Turn(Vector3.UnitZ) * m_Distance, turn, factor * camera.ViewSize.Y / MathF.Max(pixels.Height, 1f));
        camera.Transform.Position = eye;
    }

    private void SetScenePose(Vector3 position, Quaternion rotation, float scale)
    {
        var own = new Vector3(scale) / (Transform.Parent?.SceneScale ?? Vector3.One);
        if (float.IsFinite(own.X + own.Y + own.Z)) Transform.LocalScale = own;
        if (Transform.Rotation != rotation) Transform.Rotation = rotation;
        Transform.Position = position;
    }

    /// <summary>At rest this compares a few values for the canvas and one rectangle for each graphic, and that is all.</summary>
    private void Rebuild()
    {
        if (Root != this) return;

        FitToScreen();
        if (m_CollectedAt != Object.ChangedAt || m_Language != SystemFonts.Language) Collect();
        if (IsLayoutDirty)
        {
            CanvasLayout.RebuildNow(Transform);
            IsLayoutDirty = false;
        }

        for (var i = 0; i < m_Graphics.Count; i++) m_Graphics[i].RebuildIfDirty();
    }

    private void Collect()
    {
        m_CollectedAt = Object.ChangedAt;
        m_Language = SystemFonts.Language;
        IsLayoutDirty = true;
        Object.GetAllInChildren(into: m_Graphics);
        foreach (var rect in Object.GetAllInChildren(into: m_Rects)) rect.Refresh();
    }
}
