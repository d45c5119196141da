namespace Engine;

/// <summary>A finger or the mouse as a control hears of it, in screen pixels.</summary>
/// <param name="Id">The <see cref="Pointer.Id"/>.</param>
/// <param name="Position">Where it is.</param>
/// <param name="Start">Where it came down.</param>
/// <param name="Delta">How far it has moved since the last frame.</param>
public readonly record struct PointerEvent(int Id, Vector2 Position, Vector2 Start, Vector2 Delta);
