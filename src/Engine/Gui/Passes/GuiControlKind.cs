namespace Engine;

/// <summary>Controls are numbered by kind, so that one that comes or goes during a press takes it from few others.</summary>
internal enum GuiControlKind { Passive, Button, Hold, Slider, List, Scroll, Field }
