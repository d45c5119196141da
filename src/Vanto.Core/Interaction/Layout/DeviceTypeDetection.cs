namespace VantoLayout;

/// <summary>Tells phones from larger devices: by inches where the screen's density is known, else by its shape.</summary>
public static class DeviceTypeDetection
{
    private static readonly IDeviceTypeDetectionPlatform s_Platform =
        Display.Dpi > float.Epsilon ? new AndroidDeviceTypeDetectionPlatform() : new DefaultDeviceTypeDetectionPlatform();

    /// <summary>Whether a size in pixels is that of a phone.</summary>
    public static bool IsPhoneSize(Vector2 size) => s_Platform.IsPhoneSize(size);
}

/// <summary>One way of telling phones from larger devices.</summary>
public interface IDeviceTypeDetectionPlatform
{
    /// <summary>Whether a size in pixels is that of a phone.</summary>
    bool IsPhoneSize(Vector2 size);
}

/// <summary>Takes a screen with a diagonal of under seven inches for a phone's.</summary>
public sealed class AndroidDeviceTypeDetectionPlatform : IDeviceTypeDetectionPlatform
{
    private const float m_MaxPhoneSizeInches = 7f;

    public bool IsPhoneSize(Vector2 size) => (size / Display.Dpi).Length() < m_MaxPhoneSizeInches;
}

/// <summary>Takes a screen that is clearly longer than four by three for a phone's.</summary>
public sealed class DefaultDeviceTypeDetectionPlatform : IDeviceTypeDetectionPlatform
{
    private const float MaxPadAspect = 47f / 34f;

    public bool IsPhoneSize(Vector2 size) => (ScreenUtility.IsLandscape ? size.X / size.Y : size.Y / size.X) > MaxPadAspect;
}
