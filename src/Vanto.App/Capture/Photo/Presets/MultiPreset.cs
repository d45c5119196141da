namespace VantoPhoto.Presets;

/// <summary>Runs several presets on one photo, each at this one's size. It cannot be one of them itself.</summary>
/// <param name="resolution">The size to start with.</param>
public sealed class MultiPreset(PhotoPresetResolution resolution = PhotoPresetResolution.High) : PhotoPreset(resolution)
{
    /// <summary>The presets; later ones draw over earlier ones.</summary>
    public List<IPhotoPreset> Presets { get; } = [];

    private protected override void DrawOver(RenderTarget photo, Transform camera)
    {
        foreach (var preset in Presets)
        {
            (preset.PhotoWidth, preset.PhotoHeight) = (PhotoWidth, PhotoHeight);
            preset.OnPostRender(photo, camera);
        }
    }
}
