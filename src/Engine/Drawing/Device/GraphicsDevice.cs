using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The only class that talks to OpenGL. On the card, every colour has its alpha multiplied in.</summary>
/// <remarks>It remembers what it last told the driver, since telling it again costs more than the comparison.</remarks>
internal sealed unsafe partial class GraphicsDevice
{
    private readonly GL m_Gl;
    private readonly int m_MaxSamples;

    private RenderTarget? m_Target;
    private PixelArea m_Viewport;
    private PixelArea m_Scissor;
    private (int Reference, int ReadMask, int WriteMask) m_Stencil;
    private uint m_Layout;

    /// <summary>Takes over the context that is current on this thread.</summary>
    public GraphicsDevice(Func<string, nint> findFunction)
    {
        m_Gl = GL.GetApi(findFunction);
        m_MaxSamples = m_Gl.GetInteger(GLEnum.MaxSamples);
        m_Gl.Enable(EnableCap.Blend);
        m_Gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        m_Gl.Enable(EnableCap.ScissorTest);
        m_Gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Replace);
    }

    /// <summary>How many assets have a copy on the card.</summary>
    public int CopyCount { get; private set; }

    /// <summary>Sends what follows to a target: clip space fills the viewport, and only pixels in the scissor change.</summary>
    public void Aim(RenderTarget target, PixelArea viewport, PixelArea scissor)
    {
        if (target != m_Target || target.Copy is null)
        {
            var copy = Prepare(target);
            m_Gl.BindFramebuffer(FramebufferTarget.Framebuffer, copy.SampledFrame != 0 ? copy.SampledFrame : copy.Frame);
            m_Target = target;
        }

        target.IsUnresolved = true;
        if (viewport != m_Viewport) m_Gl.Viewport(viewport.X, viewport.Y, (uint)viewport.Width, (uint)viewport.Height);
        m_Viewport = viewport;
        SetScissor(scissor);
    }

    /// <summary>Zeroes the stencil and, given a colour, fills the pixels with it.</summary>
    public void Clear(Rgba? color)
    {
        SetStencil(default);
        m_Gl.StencilMask(0xFF);
        if (color is { } c) m_Gl.ClearColor(c.R * c.A, c.G * c.A, c.B * c.A, c.A);
        m_Gl.Clear(color is null ? ClearBufferMask.StencilBufferBit : ClearBufferMask.StencilBufferBit | ClearBufferMask.ColorBufferBit);
    }

    /// <summary>Readies the picture that a look shows; this comes before <see cref="Aim"/>, as it may turn to another target.</summary>
    public void BindPicture(in Look look)
    {
        if (look.Shader.Texel is null) return;
        var texture = look.Texture ?? look.Find(ShaderProperty.MainTexture)?.Texture;
        if (!texture.IsAlive() || (texture is not RenderTarget && texture.Pixels.IsEmpty)) texture = Texture.White;
        BindTexture(texture);
    }

    /// <summary>Draws a mesh through a placement that ends in clip space.</summary>
    public void Draw(TriangleMesh mesh, in Affine toClip, in Look look)
    {
        var copy = mesh.IsStale || mesh.Copy is null ? Upload(mesh) : mesh.Copy;
        if (copy.IndexCount == 0) return;

        UseProgram(toClip, look);
        SetStencil((look.Bits(ShaderProperty.StencilReference), look.Bits(ShaderProperty.StencilReadMask),
            look.Bits(ShaderProperty.StencilWriteMask)));
        BindLayout(copy.Layout);
        m_Gl.DrawElements(PrimitiveType.Triangles, (uint)copy.IndexCount, DrawElementsType.UnsignedInt, null);
    }

    /// <summary>Fetches pixels of a target, bottom row first.</summary>
    public void Read(RenderTarget target, PixelArea area, Span<Rgba32> pixels)
    {
        BindForReading(target);

        // Reading waits for the card by itself, but a software driver was seen to hand out an older picture.
        Finish();
        m_Gl.ReadPixels(area.X, area.Y, (uint)area.Width, (uint)area.Height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
    }

    /// <summary>Puts a target into a part of the window and blackens the rest.</summary>
    public void Show(RenderTarget target, PixelArea window, PixelArea view, Rgba bars)
    {
        BindForReading(target);
        m_Gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        SetScissor(window);
        if (view != window) Clear(bars);
        m_Gl.BlitFramebuffer(0, 0, target.Width, target.Height, view.X, view.Y, view.X + view.Width, view.Y + view.Height,
            ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }

    /// <summary>Asks the driver about itself and its card.</summary>
    public GraphicsFacts Describe() => new()
    {
        Name = m_Gl.GetStringS(StringName.Renderer),
        Vendor = m_Gl.GetStringS(StringName.Vendor),
        Interface = "OpenGL",
        Version = m_Gl.GetStringS(StringName.Version),
        ShaderLevel = 10 * m_Gl.GetInteger(GLEnum.MajorVersion) + m_Gl.GetInteger(GLEnum.MinorVersion),
        TargetCount = m_Gl.GetInteger(GLEnum.MaxDrawBuffers),
        HasComputeShaders = m_Gl.IsExtensionPresent("GL_ARB_compute_shader"),
        HasSparseTextures = m_Gl.IsExtensionPresent("GL_ARB_sparse_texture"),
    };

    /// <summary>Waits until the card has done all it was told.</summary>
    public void Finish() => m_Gl.Finish();

    private void SetScissor(PixelArea scissor)
    {
        if (scissor == m_Scissor && scissor != default) return;
        m_Gl.Scissor(scissor.X, scissor.Y, (uint)scissor.Width, (uint)scissor.Height);
        m_Scissor = scissor;
    }

    private void SetStencil((int Reference, int ReadMask, int WriteMask) stencil)
    {
        if (stencil == m_Stencil) return;
        m_Stencil = stencil;
        if ((stencil.ReadMask | stencil.WriteMask) == 0)
        {
            m_Gl.Disable(EnableCap.StencilTest);
            return;
        }

        m_Gl.Enable(EnableCap.StencilTest);
        m_Gl.StencilFunc(StencilFunction.Equal, stencil.Reference, (uint)stencil.ReadMask);
        m_Gl.StencilMask((uint)stencil.WriteMask);
    }

    private void BindLayout(uint layout)
    {
        if (layout != m_Layout) m_Gl.BindVertexArray(m_Layout = layout);
    }
}
