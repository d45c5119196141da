namespace Engine;

/// <summary>Draws at once into the current target: what drawables, camera hooks and captures paint with.</summary>
/// <remarks>While a camera draws, target and projection are the camera's; otherwise the screen and its pixels.</remarks>
public static class Painter
{
    private const int ScreenSamples = 4;

    private static readonly TriangleMesh s_Quad = TriangleMesh.Quad(new(-1f, -1f, 2f, 2f), Rgba32.White);
    private static readonly RenderTarget s_Screen = new(1, 1, ScreenSamples) { Name = "Screen" };

    private static Aim? s_Aim;

    /// <summary>What is drawn into; <see cref="Into(RenderTarget?)"/> changes it.</summary>
    public static RenderTarget Target => Current.Target;

    /// <summary>The target that the window shows, as large as the game's view.</summary>
    internal static RenderTarget Screen
    {
        get
        {
            if (s_Screen.Width != Display.Width || s_Screen.Height != Display.Height) s_Screen.Resize(Display.Width, Display.Height);
            return s_Screen;
        }
    }

    /// <summary>From the space that placements lead to into the pixels of the target.</summary>
    internal static Affine ToPixels => ClipOf(Current.Viewport.ToRect()).Inverse * Current.ToClip;

    private static Aim Current => s_Aim ?? Aim.AtPixelsOf(Screen);

    /// <summary>Draws into a target, or the screen, in its pixels from the lower left corner, until the scope ends.</summary>
    public static Scope Into(RenderTarget? target) => new(Aim.AtPixelsOf(target ?? Screen));

    /// <summary>Draws into a target, or the screen, with a rectangle of x and y filling it, until the scope ends.</summary>
    public static Scope Into(RenderTarget? target, Rect shown) => new(Aim.AtPixelsOf(target ?? Screen) with { ToClip = ClipOf(shown) });

    /// <summary>Fills the target, or the part of it that the drawing camera has, with a colour, and zeroes its stencil.</summary>
    public static void Clear(Rgba color) => Wipe(color);

    /// <summary>Draws a mesh; one that is absent or empty draws nothing.</summary>
    /// <param name="mesh">The triangles.</param>
    /// <param name="placement">From the mesh's own space to the scene, or to pixels where those are drawn in.</param>
    /// <param name="material">Without one, the mesh's colours show, times the texture if there is one.</param>
    /// <param name="properties">Values that win over the material's.</param>
    /// <param name="texture">A picture that wins over every "_MainTex".</param>
    /// <param name="tint">A colour multiplied in on top of "_Color".</param>
    /// <param name="clip">Only what lies in this rectangle is drawn; it is given in the space that the placement leads to.</param>
    public static void Draw(TriangleMesh? mesh, in Affine placement, Material? material = null, PropertyBlock? properties = null,
        Texture? texture = null, Rgba? tint = null, Rect? clip = null)
    {
        if (!mesh.IsAlive() || mesh.Indices.IsEmpty) return;
        var aim = Current;
        var scissor = clip is { } rect ? aim.PixelsOf(rect).Within(aim.Viewport) : aim.Viewport;
        if (scissor.IsEmpty) return;

        var look = new Look(material.IsAlive() ? material : null, properties, texture, tint ?? Rgba.White);
        if (look.LeavesNoTrace) return;

        using var lease = GraphicsWindow.Use();
        lease.Device.BindPicture(look);
        lease.Device.Aim(aim.Target, aim.Viewport, scissor);
        lease.Device.Draw(mesh, aim.ToClip * placement, look);
    }

    /// <summary>Replaces a target, or the screen, by a stretched picture, which a material gets as its "_MainTex".</summary>
    /// <param name="source">The picture.</param>
    /// <param name="destination">Another target than the source.</param>
    /// <param name="material">How the picture is drawn.</param>
    /// <param name="part">The part of the picture that is taken, in texture coordinates; a negative side mirrors it.</param>
    public static void Blit(Texture source, RenderTarget? destination, Material? material = null, Rect? part = null)
    {
        if (source == destination) throw new ArgumentException($"{source} cannot be copied onto itself.", nameof(destination));
        var uv = part ?? new(0f, 0f, 1f, 1f);
        s_Quad.SetUvs([uv.Min, new(uv.X, uv.YMax), uv.Max, new(uv.XMax, uv.Y)]);

        using var scope = Into(destination, new(-1f, -1f, 2f, 2f));
        Clear(Rgba.Clear);
        Draw(s_Quad, Affine.Identity, material, texture: source);
    }

    /// <summary>Fetches the whole target as a new texture.</summary>
    public static Texture ReadPixels() => ReadPixels(PixelArea.Of(Target));

    /// <summary>Fetches a part of the target as a new texture; <paramref name="opaque"/> gives it as it would look over black.</summary>
    public static Texture ReadPixels(PixelArea area, bool opaque = false)
    {
        if (area.IsEmpty || area.Within(PixelArea.Of(Target)) != area)
            throw new ArgumentOutOfRangeException(nameof(area), area, $"The target has {Target.Width} x {Target.Height} pixels.");

        var texture = new Texture(area.Width, area.Height);
        var pixels = texture.EditPixels();
        using (var lease = GraphicsWindow.Use()) lease.Device.Read(Target, area, pixels);
        if (opaque)
        {
            foreach (ref var pixel in pixels) pixel = pixel with { A = 255 };
        }

        Alpha.DivideOut(pixels);
        return texture;
    }

    /// <summary>Fills an upright rectangle, given in the scene, or in pixels where those are drawn in.</summary>
    public static void DrawRect(Rect area, Rgba color) =>
        Draw(s_Quad, Affine.From(area.Center.WithZ(0f), Quaternion.Identity, (area.Size * 0.5f).WithZ(1f)), tint: color);

    /// <summary>Draws a line between two points of that same space; its width is in pixels, however large the scene is shown.</summary>
    public static void DrawLine(Vector3 from, Vector3 to, Rgba color, float width = 1f)
    {
        var toPixels = ToPixels;
        var (start, end) = (toPixels.Point(from).XY(), toPixels.Point(to).XY());
        var along = (end - start) * 0.5f;
        var across = new Vector2(-along.Y, along.X).Normalized() * width * 0.5f;
        var inPixels = new Affine(along.WithZ(0f), across.WithZ(0f), Vector3.UnitZ, (start + along).WithZ(0f));
        Draw(s_Quad, toPixels.Inverse * inPixels, tint: color);
    }

    /// <summary>Zeroes the stencil and, given a colour, fills the viewport with it.</summary>
    internal static void Wipe(Rgba? color)
    {
        using var lease = GraphicsWindow.Use();
        lease.Device.Aim(Target, Current.Viewport, Current.Viewport);
        lease.Device.Clear(color);
    }

    /// <summary>The mapping that takes a rectangle to clip space, -1..1 both ways.</summary>
    internal static Affine ClipOf(Rect shown)
    {
        var scale = new Vector2(2f) / shown.Size;
        return new(Vector3.UnitX * scale.X, Vector3.UnitY * scale.Y, Vector3.UnitZ, (-shown.Center * scale).WithZ(0f));
    }

    /// <summary>Holds a target and projection; disposing it brings back those from before.</summary>
    public readonly ref struct Scope
    {
        private readonly Aim? m_Before;
        private readonly GraphicsWindow.Lease m_Lease;

        internal Scope(Aim aim)
        {
            m_Lease = GraphicsWindow.Use();
            (m_Before, s_Aim) = (s_Aim, aim);
        }

        /// <summary>Ends the scope.</summary>
        public void Dispose()
        {
            s_Aim = m_Before;
            m_Lease.Dispose();
        }
    }

    /// <summary>Where drawing goes: the pixels of a target that clip space fills, and the way into clip space.</summary>
    internal readonly record struct Aim(RenderTarget Target, PixelArea Viewport, Affine ToClip)
    {
        public static Aim AtPixelsOf(RenderTarget target) => new(target, PixelArea.Of(target), ClipOf(PixelArea.Of(target).ToRect()));

        public PixelArea PixelsOf(Rect rect)
        {
            var box = new Box3(rect.Center.WithZ(0f), rect.Size.WithZ(0f)).Placed(ToClip);
            var view = Viewport.ToRect();
            return PixelArea.Of(Rect.Around(view.Center + box.Center.XY() * view.Size * 0.5f, box.Size.XY() * view.Size * 0.5f));
        }
    }
}
