using VantoKinlo.Creator.Views.Controls;
using VantoPlayset.Core;
using VantoTouch;

namespace VantoKinlo.Creator.Views;

/// <summary>Lets a finger on one list drag several; a tap selects only in the list that it touched.</summary>
public sealed class MultiScrollViewCoordinator : Component
{
    [Authored] internal ScrollView?[] m_ScrollViews = [];

    /// <summary>The list's handle that the finger really touched.</summary>
    public Grabbable? ActiveGrabbable { get; private set; }

    private IEnumerable<ScrollView> Views => m_ScrollViews.Where(view => view.IsAlive())!;

    protected override void OnEnabled()
    {
        foreach (var view in Views)
        {
            view.ElementsGrabbable?.OnGrab += OnGrab;
            view.ElementsGrabbable?.OnRelease += OnRelease;
        }
    }

    protected override void OnDisabled()
    {
        // The release of a finger that is still down comes too late to be heard.
        if (ActiveGrabbable is { Touch: { } touch } held) OnRelease(held, touch);
        foreach (var view in Views)
        {
            view.ElementsGrabbable?.OnGrab -= OnGrab;
            view.ElementsGrabbable?.OnRelease -= OnRelease;
        }
    }

    private void OnGrab(Grabbable grabbable, Touch touch)
    {
        if (ActiveGrabbable.IsAlive()) return;
        ActiveGrabbable = grabbable;
        foreach (var view in Views)
        {
            view.CanSelect = view.ElementsGrabbable == grabbable;
            if (!view.CanSelect) view.ElementsGrabbable?.Grab(view.Camera, touch);
        }
    }

    private void OnRelease(Grabbable grabbable, Touch touch)
    {
        if (grabbable != ActiveGrabbable) return;
        foreach (var view in Views)
        {
            if (view.ElementsGrabbable != grabbable) view.ElementsGrabbable?.Release(touch);
            view.CanSelect = true;
        }

        ActiveGrabbable = null;
    }
}
