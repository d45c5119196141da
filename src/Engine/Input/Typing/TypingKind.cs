namespace Engine;

/// <summary>What is being typed, which the system's input method adapts to.</summary>
public enum TypingKind
{
    Plain,
    Email,
    Password,
}
