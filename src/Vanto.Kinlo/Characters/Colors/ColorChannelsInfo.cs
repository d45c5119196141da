namespace VantoKinlo.Colors;

/// <summary>Tells authors what each channel of a swatch is for.</summary>
public sealed class ColorChannelsInfo : Asset
{
    [Authored] internal ChannelDetail[] m_Channels = [];

    /// <summary>One channel.</summary>
    public struct ChannelDetail
    {
        [Authored] internal string? m_Name;
    }
}
