namespace VantoLayout;

/// <summary>Tells phones from larger devices: by inches where the screen's density is known, else by its shape.</summary>
public static class DeviceTypeDetection
{
    private static readonly IDeviceTypeDetectionPlatform s_Platform =
        Display.Dpi > float.Epsilon ? new AndroidDeviceTypeDetectionPlatform() : new DefaultDeviceTypeDetectionPlatform();

    /// <summary>Whether a size in pixels is that of a phone.</summary>
    public static bool IsPhoneSize(Vector2 size) => s_Platform.IsPhoneSize(size);
}
