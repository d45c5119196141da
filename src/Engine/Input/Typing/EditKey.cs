namespace Engine;

/// <summary>What a key, or a shortcut, does to a text.</summary>
public enum EditKey
{
    /// <summary>Letters were typed.</summary>
    Text,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    Backspace,
    Delete,
    Return,
    Tab,
    Escape,
    SelectAll,
    Cut,
    Copy,
    Paste,
}
