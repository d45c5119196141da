namespace Engine;

/// <summary>The keys that the game listens to.</summary>
public enum KeyboardKey
{
    Escape,
    Return,
    KeypadEnter,
    Tab,
    Space,
    Left,
    Right,
    Up,
    Down,
    Period,
    Comma,
}
