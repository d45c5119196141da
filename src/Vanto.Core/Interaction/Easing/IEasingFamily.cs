namespace VantoEasing;

/// <summary>The three equations of a family, over elapsed time t, start value b, change c and duration d.</summary>
public interface IEasingFamily
{
    /// <summary>Starts gently.</summary>
    static abstract float _EaseIn(float t, float b, float c, float d);

    /// <summary>Ends gently.</summary>
    static abstract float _EaseOut(float t, float b, float c, float d);

    /// <summary>Starts and ends gently.</summary>
    static abstract float _EaseInOut(float t, float b, float c, float d);
}
