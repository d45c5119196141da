using VantoTouch;

// The titles' scenes hold these, so they have to exist. What they did belongs to those titles' own builds.
namespace Branding.Pixmoor { public sealed class PlatformAlign : Component; }

namespace Branding.Yapwick
{
    public sealed class BeginCachingExpressions : Component;

    public sealed class DestroySkyInstance : Component;

    public sealed class LockScreenRotation : Component, ITouchAreaObserver
    {
        public void SetLock(bool isLocked) { }

        public void OnTouchCancelled(TouchArea touchArea, Touch touch) { }

        public void OnTouchDown(TouchArea touchArea, Touch touch) { }

        public void OnTouchEnter(TouchArea touchArea, Touch touch) { }

        public void OnTouchExit(TouchArea touchArea, Touch touch) { }

        public void OnTouchUp(TouchArea touchArea, Touch touch) { }
    }
}
