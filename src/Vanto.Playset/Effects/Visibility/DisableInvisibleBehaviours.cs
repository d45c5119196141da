/*
 * Copies the observer's visibility into the Enabled of each listed component, once on enabling and
 * again whenever the observer reports a change.
 */
namespace VantoPlayset.Utils.Renderer;

/// <summary>Keeps components switched off while nothing of its object is seen.</summary>
public sealed class DisableInvisibleBehaviours : Component
{
    [Authored] internal bool m_IsDebugEnabled;
    [Authored] internal Component?[] m_Behaviours = [];
    private CompoundVisibilityObserver? m_Observer;

    /// <summary>The observer on the same object.</summary>
    public CompoundVisibilityObserver? Observer => this.Cached(ref m_Observer);

    protected override void OnEnabled()
    {
        if (Observer is not { } observer) return;

        // The event is raised only on a change, so the present state has to be applied by hand
        // first.
        Follow(observer);
        observer.OnVisibilityChange += Follow;
    }

    /// <summary>
    /// Leaves the components in the state they were last given.
    /// </summary>
    protected override void OnDisabled() => m_Observer?.OnVisibilityChange -= Follow;

    private void Follow(CompoundVisibilityObserver observer)
    {
        foreach (var behaviour in m_Behaviours)
        {
            behaviour.OrNull()?.Enabled = observer.IsVisible;
            if (m_IsDebugEnabled) Log.Info($"{behaviour} {observer.IsVisible}", behaviour);
        }
    }
}
