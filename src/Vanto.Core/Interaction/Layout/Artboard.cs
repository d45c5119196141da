namespace VantoLayout;

/// <summary>A design area of fixed height with a camera of its own. The object's position is the area's top left corner.</summary>
public sealed class Artboard : LayoutComponent
{
    /// <summary>What an opaque artboard shows behind its content.</summary>
    [Authored] public Rgba32 BackgroundColor;

    /// <summary>Whether the artboard covers what cameras before its own have drawn.</summary>
    [Authored] public bool BackgroundOpaque;

    /// <summary>The camera's place in the drawing order.</summary>
    [Authored] public int CameraDepth;

    /// <summary>The render layer for <see cref="LockToLayer"/>.</summary>
    [Authored] public int Layer;

    /// <summary>Whether the content is put on <see cref="Layer"/> and the camera sees nothing else.</summary>
    [Authored] public bool LockToLayer;

    /// <summary>The design size in scene units.</summary>
    [Authored] public Vector2 Size;

    private Camera? m_Camera;

    /// <summary>Width over height of the design.</summary>
    public float Aspect => Size.X / Size.Y;

    /// <summary>What the camera shows.</summary>
    public Box3 Bounds => CalculateBounds(useCameraAspect: true);

    /// <summary>The camera at or below the artboard, made if there is none.</summary>
    public Camera Camera => this.CachedInChildren(ref m_Camera) ?? (m_Camera = CreateCamera());

    /// <summary>Whether this is a template rather than an artboard in a scene; never for one that runs.</summary>
    public bool IsTemplateAsset => false;

    /// <summary>The design area, or the area of the same height and middle that is as wide as the camera's view.</summary>
    public Box3 CalculateBounds(bool useCameraAspect)
    {
        var halfHeight = Camera.HalfHeight;
        return new(
            Transform.Position + new Vector3(halfHeight * Aspect, -halfHeight, 0f),
            new(2f * halfHeight * (useCameraAspect ? AspectAsHeld() : Aspect), 2f * halfHeight, 0f));
    }

    public override void Apply()
    {
        var camera = Camera;
        camera.Background = BackgroundColor;
        camera.Clear = BackgroundOpaque ? CameraClear.Background : CameraClear.Keep;
        camera.Order = CameraDepth;
        camera.HalfHeight = Size.Y * 0.5f;
        camera.Transform.XY = Bounds.Center.XY();
        if (!LockToLayer) return;

        camera.LayerMask = 1 << Layer;
        PutOnLayer(Object, Layer & 31);
    }

    public override void Reset()
    {
        base.Reset();
        BackgroundColor = Rgba32.White;
        BackgroundOpaque = true;
        CameraDepth = -1;
        Layer = 0;
        LockToLayer = true;
        Size = new(1136f, 640f);
    }

    private static void PutOnLayer(SceneObject item, int layer)
    {
        if (!item.ActiveSelf) return;
        item.RenderLayer = layer;
        foreach (var child in item.Transform.Children) PutOnLayer(child.Object, layer);
    }

    /// <summary>The camera's aspect as it is once the device has turned to a side that it may be held on.</summary>
    private float AspectAsHeld()
    {
        var aspect = Camera.Aspect;
        if (Display.RotatesToLandscapeLeft || Display.RotatesToLandscapeRight) return MathF.Max(aspect, 1f / aspect);
        if (Display.RotatesToPortrait || Display.RotatesToPortraitUpsideDown) return MathF.Min(aspect, 1f / aspect);

        Log.Warning("Invalid auto rotation setting, camera aspect may not be correct.", this);
        return aspect;
    }

    private Camera CreateCamera()
    {
        var item = new SceneObject("Camera", Transform);
        item.Transform.Position = new(0f, 0f, -10f);
        item.Transform.Rotation = Quaternion.Identity;
        var camera = item.Add<Camera>();
        camera.Near = 1f;
        return camera;
    }
}
