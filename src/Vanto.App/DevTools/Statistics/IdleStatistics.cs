namespace VantoDebug;

/// <summary>Sits on the overlay's object, and does nothing.</summary>
public sealed class LowDiskSpaceWindow : Component;

/// <summary>Holds the settings of a frame counter that content may carry, and does nothing.</summary>
public sealed class FramesPerSecond : Component
{
    [Authored] internal Rgba m_Color = Rgba.White;
    [Authored] internal List<float> m_Data = [];
    [Authored] internal float m_Interval;
    [Authored] internal string? m_Label;
    [Authored] internal GuiStyle? m_Style;
}
