/*
 * Edits the caller's list in place: finished touches go, the rest follow their pointers by
 * identifier, then new pointers are added. A touch that ends or is cancelled therefore stays
 * listed until the next call. The list carries all state between calls.
 */
namespace VantoTouch;

/// <summary>Brings a list of touches up to date with the frame's pointers.</summary>
internal static class TouchReader
{
    public static void Update(List<Touch> touches)
    {
        // These go first, so that a press in the very next frame is a new touch and not the old one come back.
        touches.RemoveAll(static touch => touch.IsCancelledOrEnded);
        foreach (var touch in touches)
        {
            if (touch.Identifier < 0) FollowMouse(touch);
            else FollowFinger(touch);
        }

        // Adding comes after following, which would otherwise overwrite Began at once.
        foreach (var finger in Input.Fingers) AddIfNew(touches, finger);
        if (Input.Fingers.IsEmpty && Input.Mouse is { Phase: PointerPhase.Began } mouse) AddIfNew(touches, mouse);
    }

    private static void FollowMouse(Touch touch)
    {
        // A missing mouse also ends the touch, which then keeps its last position.
        touch.Phase = Input.Mouse is { IsDown: true } ? TouchPhase.Moved : TouchPhase.Ended;
        Move(touch, Input.Mouse?.Position ?? touch.Position);
    }

    private static void FollowFinger(Touch touch)
    {
        foreach (var finger in Input.Fingers)
        {
            if (finger.Id != touch.Identifier) continue;
            touch.Phase = finger.Phase switch
            {
                PointerPhase.Moved => TouchPhase.Moved,
                PointerPhase.Ended => TouchPhase.Ended,
                PointerPhase.Cancelled => TouchPhase.Cancelled,
                _ => TouchPhase.Stationary,
            };
            Move(touch, finger.Position);
            return;
        }

        // No finger has this identifier any more, so position and velocity stay as they were.
        touch.Phase = TouchPhase.Cancelled;
    }

    private static void Move(Touch touch, Vector2 position)
    {
        touch.Position = position;
        // A frame of zero length gives zero velocity; 3 units in 0.02 seconds give 150.
        touch.Velocity = FrameClock.Delta > 0f ? (touch.Position - touch.PreviousPosition) / FrameClock.Delta : default;
    }

    private static void AddIfNew(List<Touch> touches, Pointer pointer)
    {
        foreach (var touch in touches)
        {
            if (touch.Identifier == pointer.Id) return;
        }

        touches.Add(new() { Identifier = pointer.Id, Phase = TouchPhase.Began, Position = pointer.Position });
    }
}
