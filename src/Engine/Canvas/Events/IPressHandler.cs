namespace Engine;

/// <summary>Hears of presses on the graphics at and below its object, unless an enabled handler further down takes them.</summary>
/// <remarks>All enabled handlers on that object hear of it.</remarks>
public interface IPressHandler
{
    /// <summary>A pointer has come down.</summary>
    void OnPointerDown(PointerEvent pointer);

    /// <summary>The pointer has slid off the handler's graphics, or back onto them.</summary>
    void OnPointerCrossed(PointerEvent pointer, bool isOver) { }

    /// <summary>The press is over; it is a click if the pointer let go over the handler and nothing took the press away.</summary>
    void OnPointerUp(PointerEvent pointer, bool isClick);
}
