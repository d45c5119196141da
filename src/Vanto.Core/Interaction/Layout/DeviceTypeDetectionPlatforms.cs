namespace VantoLayout;

#pragma warning disable IDE1006 // These names are fixed across the titles.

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
