namespace VantoStore;

/// <summary>An animation of something within a view.</summary>
public interface IViewAnimation
{
    /// <summary>Its length in seconds.</summary>
    float Duration { get; set; }

    /// <summary>Starts it, in place of an earlier run.</summary>
    void RunAnimation(Action? onComplete);

    /// <summary>The animation as a task.</summary>
    IEnumerator RunAnimationAsync(Action? onComplete);
}
