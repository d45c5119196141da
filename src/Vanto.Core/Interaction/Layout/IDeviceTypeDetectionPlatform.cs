namespace VantoLayout;

/// <summary>One way of telling phones from larger devices.</summary>
public interface IDeviceTypeDetectionPlatform
{
    /// <summary>Whether a size in pixels is that of a phone.</summary>
    bool IsPhoneSize(Vector2 size);
}
