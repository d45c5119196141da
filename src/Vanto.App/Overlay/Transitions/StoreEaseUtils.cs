namespace VantoStore;

/// <summary>Tasks that move one value evenly, from what it is at their first step to an end value.</summary>
public static class StoreEaseUtils
{
    /// <summary>Fades a group.</summary>
    public static IEnumerator LinearAlphaTransitionRoutine(CanvasGroup group, float endAlpha, float duration) =>
        Tween(() => group.Alpha, alpha => group.Alpha = alpha, endAlpha, duration, Maths.Lerp);

    /// <summary>Moves a rectangle.</summary>
    public static IEnumerator LinearAnchorTransitionRoutine(CanvasRect area, Vector2 endPosition, float duration) =>
        Tween(() => area.AnchoredPosition, position => area.AnchoredPosition = position, endPosition, duration, Vector2.Lerp);

    /// <summary>Moves the upper right corner of a rectangle.</summary>
    public static IEnumerator LinearTopTransitionRoutine(CanvasRect area, Vector2 endTop, float duration) =>
        Tween(() => area.OffsetMax, top => area.OffsetMax = top, endTop, duration, Vector2.Lerp);

    /// <summary>Turns a rectangle to Euler angles in degrees.</summary>
    public static IEnumerator LinearRotationRoutine(CanvasRect area, Vector3 rotation, float duration) => Tween(
        () => area.Transform.LocalRotation, turn => area.Transform.LocalRotation = turn, Turns.FromEuler(rotation), duration, Turns.Lerp);

    /// <summary>Eases out: each frame covers a growing share of the way that is left, and the last one all of it.</summary>
    internal static IEnumerator Approach(Action<float> cover, float duration)
    {
        for (var elapsed = 0f; elapsed < duration; elapsed += FrameClock.SmoothDelta)
        {
            cover(elapsed / duration);
            yield return null;
        }

        cover(1f);
    }

    /// <summary>Eases something to a local height, in the plane of its parent.</summary>
    internal static IEnumerator ApproachHeight(Transform place, float y, float duration)
    {
        var target = new Vector3(place.LocalPosition.X, y, 0f);
        return Approach(share => place.LocalPosition = Vector3.Lerp(place.LocalPosition, target, share), duration);
    }

    /// <summary>The first frame shows the start value, and the step after the last sets the end value exactly.</summary>
    internal static IEnumerator Tween<T>(Func<T> get, Action<T> set, T end, float duration, Func<T, T, float, T> blend)
    {
        var (start, elapsed) = (get(), 0f);
        while (elapsed < duration)
        {
            set(blend(start, end, elapsed / duration));
            elapsed += FrameClock.Delta;
            yield return null;
        }

        set(end);
    }
}
