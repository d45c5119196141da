namespace Engine;

/// <summary>The callbacks of a component; each is named like its method without the "On".</summary>
[Flags]
internal enum Callbacks : ushort
{
    None = 0,
    Created = 1 << 0,
    Enabled = 1 << 1,
    FirstFrame = 1 << 2,
    Input = 1 << 3,
    FixedStep = 1 << 4,
    Frame = 1 << 5,
    AfterUpdate = 1 << 6,
    Disabled = 1 << 7,
    Destroyed = 1 << 8,
    Paused = 1 << 9,
    Focused = 1 << 10,
    Quit = 1 << 11,
    Gui = 1 << 12,
}
