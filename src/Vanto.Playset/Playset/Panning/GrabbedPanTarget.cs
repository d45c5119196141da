using VantoPlayset.Core;
using VantoTouch;

namespace VantoPlayset.Panning;

/// <summary>Has the view follow an object while a finger holds it.</summary>
public sealed class GrabbedPanTarget : Component
{
    [Authored] internal Grabbable? m_Grabbable;
    [Authored] internal Moveable? m_Moveable;

    private PanTargetTracker? m_Tracker;

    /// <summary>The hold that is watched.</summary>
    public Grabbable? Grabbable => this.CachedInParents(ref m_Grabbable);

    /// <summary>The body that is followed.</summary>
    public Moveable? Moveable => this.CachedInParents(ref m_Moveable);

    /// <summary>The nearest tracker above.</summary>
    public PanTargetTracker? Tracker => this.CachedInParents(ref m_Tracker);

    protected override void OnEnabled()
    {
        Grabbable?.OnGrab += OnGrab;
        Grabbable?.OnRelease += OnRelease;
    }

    protected override void OnDisabled()
    {
        m_Grabbable?.OnGrab -= OnGrab;
        m_Grabbable?.OnRelease -= OnRelease;

        // The release will not be heard, and the view would be pulled towards a toy that is gone.
        if (m_Grabbable is { IsGrabbed: true }) m_Tracker?.Remove(m_Moveable);
    }

    private void OnGrab(Grabbable grabbable, Touch touch) => Tracker?.Add(Moveable, default);

    private void OnRelease(Grabbable grabbable, Touch touch) => Tracker?.Remove(Moveable);
}
