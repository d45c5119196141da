namespace VantoPhoto.Presets;

/// <summary>Runs a photo through a material, such as a tint.</summary>
/// <param name="resolution">The size to start with.</param>
public sealed class MaterialPreset(PhotoPresetResolution resolution = PhotoPresetResolution.High) : PhotoPreset(resolution), IPhotoPreset
{
    /// <summary>What gets the photo as its "_MainTex".</summary>
    public Material? Material { get; set; }

    private protected override void DrawOver(RenderTarget photo, Transform camera)
    {
        if (!Material.IsAlive())
        {
            Log.Error("Material hasn't been set on the MaterialPreset!");
            return;
        }

        var filtered = RenderTarget.Borrow(photo.Width, photo.Height);
        Painter.Blit(photo, filtered, Material);
        Painter.Blit(filtered, photo);
        filtered.GiveBack();
    }
}
