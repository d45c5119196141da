namespace VantoKinlo.Utils;

/// <summary>Drives something along a curve from 0 to 1.</summary>
public interface ICurveAnimator
{
    /// <summary>The curve.</summary>
    KeyCurve? Curve { get; }

    /// <summary>Whether time leaves it alone, so that only <see cref="UpdateAnimation(float)"/> moves it.</summary>
    bool UseManualUpdate { get; }

    /// <summary>Whether it begins again at the end.</summary>
    bool IsLooping { get; }

    /// <summary>The seconds that one pass takes.</summary>
    float AnimationTime { get; }

    /// <summary>Goes on from where it is.</summary>
    void Play();

    /// <summary>Halts, and goes back to the start.</summary>
    void Stop();

    /// <summary>Does one frame.</summary>
    void UpdateAnimation();

    /// <summary>Shows a place on the curve.</summary>
    void UpdateAnimation(float curveValue);

    /// <summary>Shows the start.</summary>
    void ResetAnimation();
}
