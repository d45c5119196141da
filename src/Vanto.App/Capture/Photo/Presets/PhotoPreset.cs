namespace VantoPhoto.Presets;

/// <summary>What all presets share: their size, and a warning when a photo has another.</summary>
/// <param name="resolution">The size to start with.</param>
public abstract class PhotoPreset(PhotoPresetResolution resolution)
{
    private int m_PhotoWidth = resolution.GetWidth();
    private int m_PhotoHeight = resolution.GetHeight();

    /// <inheritdoc cref="IPhotoPreset.PhotoWidth"/>
    public virtual int PhotoWidth { get => m_PhotoWidth; set => m_PhotoWidth = value; }

    /// <inheritdoc cref="IPhotoPreset.PhotoHeight"/>
    public virtual int PhotoHeight { get => m_PhotoHeight; set => m_PhotoHeight = value; }

    /// <inheritdoc cref="IPhotoPreset.OnPostRender"/>
    public void OnPostRender(RenderTarget renderTexture, Transform camera)
    {
        if (renderTexture.Width != m_PhotoWidth || renderTexture.Height != m_PhotoHeight)
            Log.Warning("Render textures width or height does not match the preset.");
        DrawOver(renderTexture, camera);
    }

    /// <summary>Draws a mesh with its origin at a pixel.</summary>
    private protected static void Stamp(RenderTarget photo, TriangleMesh mesh, Material material, Vector3 pixel, float scale)
    {
        using var scope = Painter.Into(photo);
        Painter.Draw(mesh, Affine.From(pixel, Quaternion.Identity, new(scale)), material);
    }

    /// <summary>The pixel for the middle of something of a size, so that it keeps its distance from the edges that it lies at.</summary>
    private protected Vector3 Place(CanvasAlignment alignment, Vector2 size, Vector2 padding)
    {
        if (!Enum.IsDefined(alignment)) return default;
        var lowest = size / 2f + padding;
        return (lowest + (new Vector2(PhotoWidth, PhotoHeight) - 2f * lowest) * alignment.ToShares()).WithZ(0f);
    }

    private protected abstract void DrawOver(RenderTarget photo, Transform camera);
}
