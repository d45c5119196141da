using VantoPlayset.Core;
using VantoPlayset.Toggles;
using VantoTouch;

namespace Nestwick.Toggles;

/// <summary>Advances a toggle when a piece is tapped rather than dragged; unless authored, the toggle on its own object.</summary>
public sealed class ToggleOnGrabbableTap : ToggleTrigger, IGrabbable, IGrabbableProvider
{
    [Authored] internal Grabbable? m_Grabbable;

    public Grabbable? Grabbable => m_Grabbable.OrNull();

    public override Toggle? Toggle => AuthoredOrOwn;

    Grabbable? IGrabbableProvider.Value => Grabbable;

    protected override void OnEnabled() => GrabbableUtil.AddReleaseAction(this, OnRelease);

    protected override void OnDisabled() => GrabbableUtil.RemoveReleaseAction(this, OnRelease);

    private void OnRelease(Grabbable grabbable, Touch touch)
    {
        if (touch.IsTap) Advance();
    }
}
