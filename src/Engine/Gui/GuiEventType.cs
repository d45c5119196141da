namespace Engine;

/// <summary>What a pass of the immediate-mode GUI is for.</summary>
public enum GuiEventType
{
    /// <summary>Controls say how much room they want; it comes before each other pass, and has no rectangles yet.</summary>
    Layout,

    /// <summary>Controls are drawn, once a frame.</summary>
    Repaint,
    Press,
    Drag,
    Release,
    Wheel,

    /// <summary>An earlier control has used the event up, or it is not for the control that asks.</summary>
    Used,
}
