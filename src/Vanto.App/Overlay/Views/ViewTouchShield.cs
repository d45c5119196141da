using VantoTouch;

namespace VantoStore;

/// <summary>Keeps the touches that begin on an open view from the scene under it. The view's own controls hear of them as ever.</summary>
internal sealed class ViewTouchShield(SceneObject stage) : ISingleTouchObserver
{
    /// <summary>Before everything in a scene, and after the developers' overlay.</summary>
    public const int Priority = int.MaxValue - 1;

    public bool OnTouchBegan(Touch touch) =>
        HitTester.TopHit(new() { Position = touch.Position })?.GetInParents<RootViewController>()?.Object == stage;

    public void OnTouchMoved(Touch touch) { }

    public void OnTouchEnded(Touch touch) { }

    public void OnTouchCancelled(Touch touch) { }
}
