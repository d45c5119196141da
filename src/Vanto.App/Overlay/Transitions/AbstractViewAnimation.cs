namespace VantoStore;

/// <summary>The base of animations within a view; a derived class gives <see cref="RunAnimationAsync"/>.</summary>
public abstract class AbstractViewAnimation : Component, IViewAnimation
{
    [Authored] internal float m_Duration;

    private View? m_View;
    private Routine? m_Running;

    public virtual float Duration { get => m_Duration; set => m_Duration = value; }

    /// <summary>The view that the animation is in.</summary>
    protected View? View => this.CachedInParents(ref m_View);

    public virtual void RunAnimation(Action? onComplete)
    {
        StopRoutine(m_Running);
        m_Running = StartRoutine(RunAnimationAsync(onComplete));
    }

    public virtual IEnumerator RunAnimationAsync(Action? onComplete)
    {
        Log.Error("This animation coroutine should not be executed");
        yield return null;
    }
}
