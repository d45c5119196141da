using Silk.NET.OpenGL;

namespace Engine;

internal sealed unsafe partial class GraphicsDevice
{
    private DeviceCopy Prepare(RenderTarget target)
    {
        if (target.Copy is { } known) return known;

        var copy = NewCopy(target);
        m_Target = null;
        m_Gl.BindTexture(TextureTarget.Texture2D, copy.Texture = m_Gl.GenTexture());
        Store(target, null);
        m_Gl.BindTexture(TextureTarget.Texture2D, m_Texture);
        m_Gl.BindFramebuffer(FramebufferTarget.Framebuffer, copy.Frame = m_Gl.GenFramebuffer());
        m_Gl.FramebufferTexture(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, copy.Texture, 0);

        var samples = Math.Min(target.Samples, m_MaxSamples) is > 1 and var several ? (uint)several : 0;
        if (samples > 0)
        {
            m_Gl.BindFramebuffer(FramebufferTarget.Framebuffer, copy.SampledFrame = m_Gl.GenFramebuffer());
            copy.SampledColors = Attach(InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
        }

        // Depth is never used, but this is the only stencil format that every driver must take.
        copy.Stencil = Attach(InternalFormat.Depth24Stencil8, FramebufferAttachment.DepthStencilAttachment);
        if (m_Gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer) != GLEnum.FramebufferComplete)
        {
            target.Release();
            throw new GraphicsException($"The graphics driver cannot draw into a picture of {target.Width} x {target.Height} pixels.");
        }

        SetScissor(PixelArea.Of(target));
        Clear(Rgba.Clear);
        target.IsUnresolved = true;
        return copy;

        uint Attach(InternalFormat format, FramebufferAttachment place)
        {
            var buffer = m_Gl.GenRenderbuffer();
            m_Gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
            m_Gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, samples, format, (uint)target.Width, (uint)target.Height);
            m_Gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, buffer);
            return buffer;
        }
    }

    /// <summary>Averages a target's samples into its texture, if it has any that are newer.</summary>
    private DeviceCopy Resolve(RenderTarget target)
    {
        var copy = Prepare(target);
        if (copy.SampledFrame == 0 || !target.IsUnresolved) return copy;

        (m_Target, target.IsUnresolved) = (null, false);
        SetScissor(PixelArea.Of(target));
        m_Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, copy.SampledFrame);
        m_Gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, copy.Frame);
        m_Gl.BlitFramebuffer(0, 0, target.Width, target.Height, 0, 0, target.Width, target.Height,
            ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        return copy;
    }

    private void BindForReading(RenderTarget target)
    {
        m_Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, Resolve(target).Frame);
        m_Target = null;
    }
}
