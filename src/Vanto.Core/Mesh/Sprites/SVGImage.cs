/*
 * Draws a sprite's mesh scaled into the graphic's rectangle, or the base graphic when no sprite is
 * set. Populate maps each mesh position from the sprite's bounds to the size that
 * GetDrawingDimensions returns, placed around the pivot. MainTexture and StandardMaterial depend
 * on the same sprite, so texture, material and vertices change together.
 */
using System.Runtime.InteropServices;
using VantoUI;

namespace VantoVectorGraphics;

/// <summary>Draws a vector sprite in its rectangle on a canvas, gradients and all.</summary>
public sealed class SVGImage : CanvasGraphic
{
    private static readonly PerRun<Material> s_Gradients = new(() => new(Shader.VectorGradient));

    [Authored] internal VectorSprite? m_Sprite;
    [Authored] internal bool m_PreserveAspect;

    /// <summary>What is drawn; without one, a plain rectangle is.</summary>
    public VectorSprite? sprite
    {
        get => m_Sprite.OrNull();
        set
        {
            if (!Store(ref m_Sprite, value)) return;
            MarkVerticesDirty();
            MarkLayoutDirty();
        }
    }

    /// <summary>Whether the sprite keeps its shape, and shrinks towards the rectangle's pivot, instead of being stretched.</summary>
    public bool preserveAspect { get => m_PreserveAspect; set => StoreForVertices(ref m_PreserveAspect, value); }

    public override Texture MainTexture => (sprite is { } shown ? shown.Texture : Material?.MainTexture) ?? Texture.White;

    protected override Material? StandardMaterial => sprite?.Texture is null ? null : s_Gradients.Value;

    protected override void Populate(VertexStream output)
    {
        if (sprite is not { Mesh: var mesh, Bounds: var bounds })
        {
            base.Populate(output);
            return;
        }

        // A sprite flat in either direction draws nothing, since the divisions by its size below
        // would give infinity or NaN.
        if (bounds.Width == 0f || bounds.Height == 0f) return;
        var size = GetDrawingDimensions(bounds.Size);
        var colors = mesh.Colors;
        ReadOnlySpan<Vector2> uvs = mesh.Uvs(), settings = mesh.Uvs(2);
        var vertices = ListPool<CanvasVertex>.Get();
        for (var i = 0; i < mesh.VertexCount; i++)
        {
            // With bounds from 10 to 30, x = 15 gives 0.25; a pivot of 0.5 and a width of 200 then
            // put it at -50.
            var share = (mesh.Positions[i].XY() - bounds.Min) / bounds.Size;
            // Channels may be shorter than the positions: missing colours leave the plain tint,
            // missing coordinates become zero.
            vertices.Add(new(
                ((share - Area.Pivot) * size).WithZ(0f), i < colors.Length ? Color * colors[i] : Color,
                i < uvs.Length ? uvs[i] : default, i < settings.Length ? settings[i] : default));
        }

        output.Add(CollectionsMarshal.AsSpan(vertices), mesh.Indices);
        ListPool<CanvasVertex>.Put(vertices);
    }

    private Vector2 GetDrawingDimensions(Vector2 spriteSize)
    {
        var fit = Area.Size / spriteSize;
        // The smaller ratio keeps both sides within the rectangle: 100 by 50 in 200 by 200 gives
        // ratios 2 and 4, so 200 by 100.
        return m_PreserveAspect ? spriteSize * MathF.Min(fit.X, fit.Y) : Area.Size;
    }
}
