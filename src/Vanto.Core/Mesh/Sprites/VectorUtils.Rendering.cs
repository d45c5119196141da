namespace VantoVectorGraphics;

public static partial class VectorUtils
{
    private static readonly PerRun<Material?> s_ExpandEdgesMaterial = new();

    /// <summary>What gives the clear pixels around a picture their neighbours' colour.</summary>
    public static Material ExpandEdgesMaterial =>
        s_ExpandEdgesMaterial.Value = s_ExpandEdgesMaterial.Value.OrNull() ?? new(Shader.ExpandEdges);

    /// <summary>Draws triangles whose unit square fills the present target. The material is left without a picture.</summary>
    public static void RenderFromArrays(
        Vector2[] vertices, ushort[] indices, Vector2[]? uvs, Rgba[]? colors, Vector2[]? settings, Texture? texture, Material mat,
        bool clear = true)
    {
        var mesh = new TriangleMesh();
        SetShape(mesh, vertices, indices.Select(index => (int)index));
        SetPaint(mesh, colors ?? [], uvs, settings);
        Render(mesh, new(0f, 0f, 1f, 1f), texture, mat, clear);
        mesh.Release();
    }

    /// <summary>Draws a sprite so that its rectangle fills the present target.</summary>
    public static void RenderSprite(VectorSprite sprite, Material mat, bool clear = true) =>
        Render(sprite.Mesh, sprite.Bounds, sprite.Texture, mat, clear);

    /// <summary>Draws a sprite into a new texture, whose colours do not have alpha multiplied in; none for a size below 1.</summary>
    /// <param name="sprite">What is drawn; its rectangle fills the texture.</param>
    /// <param name="width">Pixels in a row.</param>
    /// <param name="height">The number of rows.</param>
    /// <param name="mat">How it is drawn: gradients need <see cref="Shader.VectorGradient"/>. It stays as it is.</param>
    /// <param name="antiAliasing">Samples for each pixel.</param>
    /// <param name="expandEdges">Whether clear pixels take their neighbours' colour, against dark fringes where the file is scaled.</param>
    /// <param name="skipAlphaPremultiply">Whether the sprite's colours already have their alpha multiplied in.</param>
    public static Texture? RenderSpriteToTexture2D(
        VectorSprite? sprite, int width, int height, Material mat, int antiAliasing = 1, bool expandEdges = false,
        bool skipAlphaPremultiply = false)
    {
        if (!sprite.IsAlive() || width < 1 || height < 1) return null;
        var copy = new Material(mat);
        if (skipAlphaPremultiply) copy.SetKeyword(Material.SkipAlphaPremultiply, true);

        var texture = Capture(width, height, antiAliasing, () =>
        {
            RenderSprite(sprite, copy);
            if (!expandEdges) return Painter.ReadPixels();

            // Last, not underneath: a target has alpha multiplied in, so colour without alpha would glow through the soft edges.
            var drawn = Painter.Target;
            return Capture(width, height, 1, () =>
            {
                Painter.Blit(drawn, Painter.Target, ExpandEdgesMaterial);
                return Painter.ReadPixels();
            });
        });
        copy.DestroyNow();
        return texture;
    }

    /// <summary>Makes a borrowed target the present one while a texture is made from it.</summary>
    internal static Texture Capture(int width, int height, int samples, Func<Texture> make)
    {
        var target = RenderTarget.Borrow(width, height, samples);
        try
        {
            using var scope = Painter.Into(target);
            return make();
        }
        finally
        {
            target.GiveBack();
        }
    }

    private static void Render(TriangleMesh mesh, Rect shown, Texture? texture, Material material, bool clear)
    {
        using var scope = Painter.Into(Painter.Target, shown);
        if (clear) Painter.Clear(Rgba.Clear);
        material.MainTexture = texture;
        Painter.Draw(mesh, Affine.Identity, material);
        material.MainTexture = null;
    }
}
