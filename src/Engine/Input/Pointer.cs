namespace Engine;

/// <summary>A finger on the screen, or the mouse while its button is down, as it is in this frame.</summary>
/// <param name="Id">The same for a whole press and never used for another finger; <see cref="MouseId"/> for the mouse.</param>
/// <param name="Phase">What has happened since the last frame.</param>
/// <param name="Position">Pixels from the lower left corner of the view.</param>
public readonly record struct Pointer(int Id, PointerPhase Phase, Vector2 Position)
{
    /// <summary>The id of the mouse.</summary>
    public const int MouseId = -1;

    /// <summary>Whether the press goes on after this frame.</summary>
    public bool IsDown => Phase is not (PointerPhase.Ended or PointerPhase.Cancelled);
}
