namespace VantoPhoto.Presets;

/// <summary>Stamps the title's logo on a photo.</summary>
/// <param name="resolution">The size to start with.</param>
public sealed class CameraRollPhotoPreset(PhotoPresetResolution resolution = PhotoPresetResolution.High)
    : PhotoPreset(resolution), IPhotoPreset
{
    /// <summary>Where the logo lies.</summary>
    public CanvasAlignment LogoAlignment { get; set; } = CanvasAlignment.LowerRight;

    /// <summary>The logo's width, as a share of the photo's.</summary>
    public float LogoScale { get; set; } = 0.29f;

    /// <summary>Its distance from the edges, as shares of the photo's width and height.</summary>
    public Vector2 LogoPadding { get; set; } = new(0.05f);

    /// <summary>The packaged logo, around its origin.</summary>
    public TriangleMesh? LogoMesh => Packaged.Load<TriangleMesh>(nameof(LogoMesh));

    /// <summary>The packaged material that it is drawn with.</summary>
    public Material? LogoMaterial => Packaged.Load<Material>(nameof(LogoMaterial));

    /// <summary>The scale at which the logo would be as wide as the photo.</summary>
    public float LogoSizeToPhotoRatio => LogoSize.X > 0f ? PhotoWidth / LogoSize.X : 0f;

    private Vector2 LogoSize => LogoMesh?.Bounds.Size.XY() ?? default;

    /// <summary>The pixel for the middle of a logo that takes a share of the width.</summary>
    public Vector3 GetLogoPosition(float scale) =>
        Place(LogoAlignment, LogoSize * LogoSizeToPhotoRatio * scale, LogoPadding * new Vector2(PhotoWidth, PhotoHeight));

    private protected override void DrawOver(RenderTarget photo, Transform camera)
    {
        if (LogoMesh is not { } mesh || LogoMaterial is not { } material) Log.Error("Mesh or material couldn't be found.");
        else Stamp(photo, mesh, material, GetLogoPosition(LogoScale), LogoScale * LogoSizeToPhotoRatio);
    }
}
