namespace VantoPhoto.Presets;

/// <summary>A size of photo and a step that draws over it, for <see cref="PhotoCamera"/>.</summary>
public interface IPhotoPreset
{
    /// <summary>The photo's height in pixels.</summary>
    int PhotoHeight { get; set; }

    /// <summary>The photo's width in pixels.</summary>
    int PhotoWidth { get; set; }

    /// <summary>Draws over the photo that a camera has just taken.</summary>
    void OnPostRender(RenderTarget renderTexture, Transform camera);
}
