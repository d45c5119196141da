using VantoTouch;

namespace Nestwick.Touches;

/// <summary>Takes the fingers that come down on the keyboard, and tells the keys which of them is on which.</summary>
public sealed class PianoTouchObserver : Component, ISingleTouchObserver
{
    [Authored] internal List<MultiTouchHolder> m_MultiTouchHolders = [];
    [Authored] internal CustomBounds? m_CustomBounds;

    /// <summary>The keys, in the order in which they are searched.</summary>
    public IReadOnlyList<MultiTouchHolder> MultiTouchHolders => m_MultiTouchHolders;

    /// <summary>The keyboard's touch area.</summary>
    public CustomBounds? CustomBounds => m_CustomBounds.OrNull();

    /// <summary>That area in the scene.</summary>
    public Box3 Bounds => CustomBounds?.Bounds ?? default;

    /// <summary>The first key under a point of the screen, or null.</summary>
    public MultiTouchHolder? FindPressedKey(Vector2 screenPoint)
    {
        foreach (var key in m_MultiTouchHolders)
        {
            if (key.Renderer is { } drawing && IsOn(screenPoint, drawing.Bounds)) return key;
        }
        return null;
    }

    public bool OnTouchBegan(Touch touch)
    {
        if (!IsOn(touch.Position, Bounds)) return false;
        FindPressedKey(touch.Position)?.OnTouchDown(touch);
        return true;
    }

    public void OnTouchMoved(Touch touch)
    {
        var (isInside, wasInside) = (IsOn(touch.Position, Bounds), IsOn(touch.PreviousPosition, Bounds));
        if (!isInside)
        {
            if (wasInside) TellAll(touch, static (key, touch) => key.OnTouchExit(touch));
            return;
        }
        var (before, now) = (FindPressedKey(touch.PreviousPosition), FindPressedKey(touch.Position));
        if (before == now) return;
        before?.OnTouchExit(touch);
        now?.OnTouchEnter(touch);
    }

    public void OnTouchEnded(Touch touch) => TellAll(touch, static (key, touch) => key.OnTouchUp(touch));

    public void OnTouchCancelled(Touch touch) => TellAll(touch, static (key, touch) => key.OnTouchCancelled(touch));

    protected override void OnEnabled() => TouchDispatcher.Instance?.Add(this, priority: 0, swallowsTouches: true);

    protected override void OnDisabled() => TouchDispatcher.Existing?.Remove(this);

    private bool IsOn(Vector2 screenPoint, Box3 bounds) => CustomBounds?.BoundsHitTest(screenPoint, bounds) ?? false;

    private void TellAll(Touch touch, Action<MultiTouchHolder, Touch> tell)
    {
        foreach (var key in m_MultiTouchHolders) tell(key, touch);
    }
}
