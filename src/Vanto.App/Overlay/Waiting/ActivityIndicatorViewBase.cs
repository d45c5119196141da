namespace VantoStore;

/// <summary>The parts of an <see cref="ActivityIndicatorView"/>'s template.</summary>
public sealed class ActivityIndicatorViewBase : Component
{
    [Authored] internal CanvasText? m_TitleText;

    /// <summary>The words that say what is waited for.</summary>
    public CanvasText? TitleText => m_TitleText.OrNull();
}
