namespace Engine;

/// <summary>A picture of 8-bit RGBA pixels whose row 0 is the bottom one. Changes show the next time it is drawn.</summary>
public class Texture : GraphicsAsset, IAuthoredHooks
{
    /// <summary>The longest side that a texture may have.</summary>
    public const int MaxSize = 16384;

    [Authored] private int m_Width;
    [Authored] private int m_Height;
    [Authored] private Rgba32[] m_Pixels = [];
    [Authored] private bool m_IsSmooth = true;
    [Authored] private bool m_Repeats;
    [Authored] private bool m_IsPremultiplied;
    [Authored] private bool m_IsRaw;

    /// <summary>Makes a texture without pixels, which draws like none.</summary>
    public Texture() { }

    /// <summary>Makes a texture from its rows, bottom first, or a clear one.</summary>
    public Texture(int width, int height, ReadOnlySpan<Rgba32> pixels = default)
    {
        Resize(width, height);
        if (!pixels.IsEmpty) SetPixels(pixels);
    }

    /// <summary>One white pixel that everybody shares, and nobody may change.</summary>
    public static Texture White { get; } = new(1, 1, [Rgba32.White]) { Name = "White" };

    /// <summary>Pixels in a row.</summary>
    public int Width => m_Width;

    /// <summary>The number of rows.</summary>
    public int Height => m_Height;

    /// <summary>All rows, bottom first.</summary>
    public ReadOnlySpan<Rgba32> Pixels => m_Pixels;

    /// <summary>Whether neighbouring pixels are blended when the texture is drawn at another size.</summary>
    public bool IsSmooth { get => m_IsSmooth; set => (m_IsSmooth, IsStale) = (value, true); }

    /// <summary>Whether the picture repeats outside 0..1; otherwise its edge pixels go on.</summary>
    public bool Repeats { get => m_Repeats; set => (m_Repeats, IsStale) = (value, true); }

    /// <summary>Whether the pixels' colours already have their alpha multiplied in, as rasterised text has.</summary>
    public bool IsPremultiplied { get => m_IsPremultiplied; set => (m_IsPremultiplied, IsStale) = (value, true); }

    /// <summary>Whether some pixels are numbers, not colours, so that all must reach the shader without alpha multiplied in.</summary>
    public bool IsRaw { get => m_IsRaw; set => (m_IsRaw, IsStale) = (value, true); }

    /// <summary>One pixel, counted from the lower left corner.</summary>
    public Rgba32 this[int x, int y]
    {
        get => m_Pixels[IndexOf(x, y)];
        set => EditPixels()[IndexOf(x, y)] = value;
    }

    /// <summary>All rows, bottom first, for writing now; ask again for a later change.</summary>
    public Span<Rgba32> EditPixels()
    {
        IsStale = true;
        return m_Pixels;
    }

    /// <summary>Replaces all rows, bottom first.</summary>
    public void SetPixels(ReadOnlySpan<Rgba32> pixels)
    {
        if (pixels.Length != m_Pixels.Length)
            throw new ArgumentException($"{pixels.Length} pixels do not fill a texture of {Width} x {Height}.", nameof(pixels));
        pixels.CopyTo(EditPixels());
    }

    /// <summary>Changes the size and makes every pixel clear.</summary>
    public virtual void Resize(int width, int height)
    {
        SetSize(width, height);
        if (m_Pixels.Length == width * height) m_Pixels.AsSpan().Clear();
        else m_Pixels = new Rgba32[width * height];
    }

    // The driver takes the sides on trust, and a file can claim any.
    void IAuthoredHooks.AfterLoad()
    {
        var isTarget = this is RenderTarget;
        if (!isTarget && (m_Width, m_Height, Pixels.Length) == (0, 0, 0)) return;
        if (CanHave(m_Width, m_Height) && (isTarget || Pixels.Length == m_Width * m_Height)) return;

        Log.Error($"{this} is left clear: its {Pixels.Length} pixels do not make {m_Width} x {m_Height}.", this);
        m_Pixels = [];
        Resize(1, 1);
    }

    private protected void SetSize(int width, int height)
    {
        if (!CanHave(width, height))
            throw new ArgumentException($"A texture cannot be {width} x {height} pixels: each side takes 1 to {MaxSize}.");
        m_Width = width;
        m_Height = height;
        IsStale = true;
    }

    private static bool CanHave(int width, int height) => width is >= 1 and <= MaxSize && height is >= 1 and <= MaxSize;

    private int IndexOf(int x, int y) => (uint)x < (uint)Width && (uint)y < (uint)Height
        ? y * Width + x
        : throw new ArgumentOutOfRangeException(null, $"A texture of {Width} x {Height} has no pixel ({x}, {y}).");
}
