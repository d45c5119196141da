namespace VantoStore;

/// <summary>The transitions that an author picked for the <see cref="AnimatedView"/> on the same object.</summary>
public sealed class AnimatedViewBase : Component
{
    [Authored] internal TransitionType m_TransitionInType;
    [Authored] internal TransitionType m_TransitionOutType;

    /// <summary>The stock transitions.</summary>
    public enum TransitionType { None = 0, Fade = 1, Pop = 2, Slide = 3 }

    /// <summary>How the view comes.</summary>
    public TransitionType TransitionInType => m_TransitionInType;

    /// <summary>How the view goes.</summary>
    public TransitionType TransitionOutType => m_TransitionOutType;
}
