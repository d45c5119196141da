using VantoEasing;

namespace VantoStore;

/// <summary>The stock transitions. Each puts its view in the middle of the canvas; one that is not animated takes no frame.</summary>
public static class TransitionUtil
{
    private const float Seconds = 0.3f;
    private const float PopSeconds = 0.7f;
    private const float PopScale = 0.7f;
    private const float SlideDistance = 40f;

    /// <summary>Fades a view in.</summary>
    public static IEnumerator FadeIn(View view, bool animated) => Run(view, animated, Seconds, t => new(Cubic.EaseOut(0f, 1f, t)));

    /// <summary>Fades a view out.</summary>
    public static IEnumerator FadeOut(View view, bool animated) => Run(view, animated, Seconds, t => new(Cubic.EaseOut(1f, 0f, t)));

    /// <summary>Lets a view spring up to its size.</summary>
    public static IEnumerator PopIn(View view, bool animated) =>
        Run(view, animated, PopSeconds, t => new(Cubic.EaseOut(0f, 1f, Shift(0f, 0.3f, t)), Scale: Spring(PopScale, 1f, t)));

    /// <summary>Lets a view spring down and then fade.</summary>
    public static IEnumerator PopOut(View view, bool animated) =>
        Run(view, animated, PopSeconds, t => new(Cubic.EaseOut(1f, 0f, Shift(0.7f, 1f, t)), Scale: Spring(1f, PopScale, t)));

    /// <summary>Lets a view rise into its place.</summary>
    public static IEnumerator SlideIn(View view, bool animated) =>
        Run(view, animated, Seconds, t => new(Cubic.EaseOut(0f, 1f, Shift(0f, 0.666f, t)), Drop: Cubic.EaseOut(SlideDistance, 0f, t)));

    /// <summary>Lets a view sink away.</summary>
    public static IEnumerator SlideOut(View view, bool animated) =>
        Run(view, animated, Seconds, t => new(Cubic.EaseIn(1f, 0f, Shift(0.333f, 1f, t)), Drop: Cubic.EaseIn(0f, SlideDistance, t)));

    /// <summary>The progress within a stretch of a longer progress, from 0 to 1.</summary>
    public static float Shift(float start, float end, float t) => Maths.InverseLerp(start, end, t);

    /// <remarks>The vector form takes the amplitude as a share of the way; with the other, the view would swing out too far.</remarks>
    private static float Spring(float from, float to, float t) =>
        Elastic.EaseOut(new Vector3(from), new Vector3(to), t, amplitude: 0.5f, period: 0.7f).X;

    private static IEnumerator Run(View view, bool animated, float duration, Func<float, Look> lookAt)
    {
        var center = view.Canvas?.Area.Rect.Center ?? default;
        for (var elapsed = 0f; animated && elapsed < duration;)
        {
            elapsed += FrameClock.Delta;
            Show(view, center, lookAt(Maths.Clamp01(elapsed / duration)));
            yield return null;
        }

        Show(view, center, lookAt(1f));
    }

    private static void Show(View view, Vector2 center, Look look)
    {
        view.Group?.Alpha = look.Alpha;
        view.Transform.LocalPosition = new(center.X, center.Y - look.Drop, 0f);
        view.Transform.LocalScale = new(look.Scale);
    }

    private readonly record struct Look(float Alpha, float Scale = 1f, float Drop = 0f);
}
