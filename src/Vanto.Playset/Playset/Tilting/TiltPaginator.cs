using VantoPlayset.Core;
using VantoTouch;

namespace VantoPlayset.Panning;

/// <summary>Springs the view to one of several heights while nothing is followed and no finger holds the pan.</summary>
public sealed class TiltPaginator : Component
{
    [Authored] internal Grabbable? m_Grabbable;
    [Authored] internal TiltTargetTracker? m_Tracker;
    [Authored] internal int m_PageIndex;

    /// <summary>One for each page in the content, from the bottom up.</summary>
    [Authored] internal List<Transform> m_PageAnchors = [];

    [Authored] internal float m_SwipeSpeed = 0.02f;
    [Authored] internal float m_Strength = 0.001f;
    [Authored] internal float m_Damping = 0.1f;

    /// <summary>The page to rest on; one beyond an end reads as that end.</summary>
    public int PageIndex { get => Math.Max(0, Math.Min(m_PageIndex, m_PageAnchors.Count - 1)); set => m_PageIndex = value; }

    /// <summary>The anchor of that page.</summary>
    public Transform? CurrentPage => m_PageAnchors.Count > 0 ? m_PageAnchors[PageIndex] : null;

    /// <summary>The page that the view is nearest to.</summary>
    public int ClosestPageIndex => FindClosestPageIndex();

    /// <summary>Whether a finger holds the pan.</summary>
    public bool IsGrabbed => m_Grabbable.OrNull() is { IsGrabbed: true };

    /// <summary>Whether the view is free to go to its page.</summary>
    public bool IsPagingAllowed => !IsGrabbed && m_Tracker is { IsEmpty: true };

    /// <summary>The camera that is brought to the page.</summary>
    public Camera? Camera => m_Tracker?.Camera;

    /// <summary>Finds the page that the view is nearest to, of two the lower.</summary>
    public int FindClosestPageIndex()
    {
        var closest = 0;
        for (var i = 1; i < m_PageAnchors.Count; i++)
        {
            if (MathF.Abs(ViewAbove(m_PageAnchors[i])) < MathF.Abs(ViewAbove(m_PageAnchors[closest]))) closest = i;
        }

        return closest;
    }

    /// <summary>1 or -1 while the view is leaving its page upwards or downwards fast enough, otherwise 0.</summary>
    public int GetSwipeIndex(bool isSwipeAllowed)
    {
        var (velocity, side) = (m_Tracker?.Moveable?.Velocity.Y ?? 0f, Maths.Sign(ViewAbove(CurrentPage)));
        return isSwipeAllowed && side == -Maths.Sign(velocity) && MathF.Abs(velocity) > m_SwipeSpeed ? (int)side : 0;
    }

    /// <summary>Chooses the nearest page, or after a swipe the one beyond it.</summary>
    public void RefreshPageIndex(bool isSwipeAllowed)
    {
        if (!IsPagingAllowed) return;
        PageIndex = FindClosestPageIndex();
        PageIndex += GetSwipeIndex(isSwipeAllowed);
    }

    /// <summary>Does one frame of the spring.</summary>
    public void ApplyPaginator()
    {
        if (!IsPagingAllowed || m_Tracker?.Moveable is not { } content) return;
        var velocity = (content.Velocity.Y + ViewAbove(CurrentPage) * m_Strength) * (1f - Maths.Clamp01(m_Damping));
        content.Velocity = content.Velocity with { Y = velocity };
    }

    protected override void OnEnabled()
    {
        m_Grabbable?.OnRelease += OnRelease;
        m_Tracker?.DidRemoveTarget += OnRemoveTarget;
        m_Tracker?.DidApplyTrackingForce += ApplyPaginator;
    }

    protected override void OnDisabled()
    {
        m_Grabbable?.OnRelease -= OnRelease;
        m_Tracker?.DidRemoveTarget -= OnRemoveTarget;
        m_Tracker?.DidApplyTrackingForce -= ApplyPaginator;
    }

    private float ViewAbove(Transform? page) => Camera?.Transform.XY.Y - page?.XY.Y ?? 0f;

    private void OnRelease(Grabbable grabbable, Touch touch) => RefreshPageIndex(isSwipeAllowed: true);

    private void OnRemoveTarget(Moveable target) => RefreshPageIndex(isSwipeAllowed: true);
}
