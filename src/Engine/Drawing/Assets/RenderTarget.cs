namespace Engine;

/// <summary>A texture that is drawn into, with a stencil. It starts clear and keeps its content until released or resized.</summary>
/// <remarks>Its pixels exist on the graphics card only: <see cref="Painter.ReadPixels()"/> fetches them.</remarks>
public sealed class RenderTarget : Texture
{
    private const int MaxSpares = 4;

    private static readonly List<RenderTarget> s_Spares = [];

    [Authored] private int m_Samples = 1;

    /// <summary>Makes a target of one pixel.</summary>
    public RenderTarget() : this(1, 1) { }

    /// <summary>Makes a target; more than one sample a pixel smooths edges, as far as the card allows.</summary>
    public RenderTarget(int width, int height, int samples = 1)
    {
        SetSize(width, height);
        m_Samples = Math.Max(samples, 1);
    }

    /// <summary>The samples a pixel that were asked for.</summary>
    public int Samples => m_Samples;

    /// <summary>Whether something was drawn since the samples were last averaged into pixels.</summary>
    internal bool IsUnresolved { get; set; }

    /// <summary>Lends a target with any content, to be handed back by <see cref="GiveBack"/>.</summary>
    public static RenderTarget Borrow(int width, int height, int samples = 1)
    {
        for (var i = s_Spares.Count - 1; i >= 0; i--)
        {
            var spare = s_Spares[i];
            if (!spare.IsAlive() || spare.Width != width || spare.Height != height || spare.Samples != Math.Max(samples, 1)) continue;
            s_Spares.RemoveAt(i);
            return spare;
        }

        return new(width, height, samples);
    }

    /// <summary>Ends a loan.</summary>
    public void GiveBack()
    {
        if (s_Spares.Contains(this)) return;
        s_Spares.Add(this);
        if (s_Spares.Count <= MaxSpares) return;
        s_Spares[0].Release();
        s_Spares.RemoveAt(0);
    }

    public override void Resize(int width, int height)
    {
        SetSize(width, height);
        Release();
    }
}
