namespace VantoKinlo.Utils;

/// <summary>Knows the devices on which characters are drawn wrongly.</summary>
public static class KinloDeviceSupportUtil
{
    /// <summary>Whether this is none of them.</summary>
    public static bool IsDeviceSupported => !(GraphicsFacts.Current.Name.Contains("Adreno")
        && (DeviceFacts.Current.SystemName.Contains("Android OS 7.1") || DeviceFacts.Current.SystemName.Contains("Android OS 5.1"))
        && GraphicsFacts.Current.Version.Contains("OpenGL ES 3.0"));
}
