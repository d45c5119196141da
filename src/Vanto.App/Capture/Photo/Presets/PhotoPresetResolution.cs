namespace VantoPhoto.Presets;

/// <summary>The sizes that a preset starts with.</summary>
public enum PhotoPresetResolution { High = 0, Low = 1 }

/// <summary>Those sizes in pixels; all are square.</summary>
public static class PhotoPresetResolutionExtensions
{
    /// <summary>The width of a photo.</summary>
    public static int GetWidth(this PhotoPresetResolution resolution) => resolution == PhotoPresetResolution.Low ? 512 : 1024;

    /// <summary>The height of a photo.</summary>
    public static int GetHeight(this PhotoPresetResolution resolution) => resolution.GetWidth();
}
